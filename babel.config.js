const { transformSync } = require('esbuild');

/**
 * The function of a `name.page.ts` runs in a page that we show in a web view, where nothing around it exists. Who
 * imports it gets its text: on a phone a function can't tell its own.
 */
const functionAsText = ({ types }) => ({
  visitor: {
    ExportDefaultDeclaration({ node }, { file, filename }) {
      if (!filename?.endsWith('.page.ts')) return;
      const { start, end } = node.declaration;
      const options = { loader: 'ts', target: ['es2018', 'safari15.4'], minify: true };
      node.declaration = types.stringLiteral(transformSync(file.code.slice(start, end), options).code);
    },
  },
});

/** Later parts are there at once, as in the phones' bundles. The test runner's script engine can't load them by itself. */
const importsAtOnce = ({ template }) => {
  const load = template.expression('Promise.resolve().then(() => require(FILE))');
  return {
    visitor: {
      CallExpression(path) {
        if (path.node.callee.type === 'Import') path.replaceWith(load({ FILE: path.node.arguments[0] }));
      },
    },
  };
};

module.exports = (api) => {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    plugins: [functionAsText],
    env: { test: { plugins: [importsAtOnce] } },
  };
};
