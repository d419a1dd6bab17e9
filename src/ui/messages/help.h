#pragma once

/// Pop-ups that explain a part of the game. Screen::open() opens them by these numbers. While one is open, the state
/// in front is inFront::question.
namespace help {

enum Popup {
  aboutScreen = 203,      // explains a screen; the argument is the screen's inFront::State
  furnitureAdvice = 204,  // explains a button of the furniture shop; the arguments are the tab and the button's index
};

}  // namespace help
