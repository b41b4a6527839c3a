import type { ReactNode } from 'react';
import { CardView } from '../ui/widgets/CardView';
import { SectionTitle } from '../ui/widgets/SectionTitle';
import type { DebugDataItem, DebugDataSection } from './selectors';
import { ValueRow } from './ValueRow';

export function DebugSection({ label, items }: DebugDataSection) {
  return (
    <TitledCard title={label}>
      {items.map((item, index) => (
        <DebugSectionItem key={item.title} {...item} isLast={index === items.length - 1} />
      ))}
    </TitledCard>
  );
}

function DebugSectionItem({
  title,
  value,
  emptyValue = 'Не найдено',
  isSecret,
  isLast,
}: DebugDataItem & { isLast: boolean }) {
  return (
    <ValueRow
      title={title}
      text={value || emptyValue}
      isEmpty={!value}
      isCopiable={!!value && !isSecret}
      noDivider={isLast}
    />
  );
}

export function TitledCard({ title, children }: { title: string; children: ReactNode }) {
  return (
    <>
      <SectionTitle title={title} />
      <CardView>{children}</CardView>
    </>
  );
}
