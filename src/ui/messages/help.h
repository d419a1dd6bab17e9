#pragma once

/// The states of the pop-ups that explain something. Screen::open() opens them. Its arguments say what to explain,
/// for example the state of a screen. While one is open, the state in front is inFront::question.
namespace help {

enum State {
  aboutScreen = 203,      // explains the screen with the given state
  furnitureAdvice = 204,  // explains a button on a tab of the furniture shop
};

}  // namespace help
