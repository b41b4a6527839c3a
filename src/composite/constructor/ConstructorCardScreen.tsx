import { connect } from 'react-redux';
import { constructorActions, constructorInputs, SimpleConstructorScreen } from './SimpleConstructorScreen';

/** For dishes that are shown like any other, with a photo and a description. */
export const ConstructorCardScreen = connect(constructorInputs, constructorActions)(SimpleConstructorScreen);
