#pragma once

/// Popups that explain a screen, wherever they are built: Screen::open(help::page, {sceneTag}). They lie there as a
/// question.
namespace help {

enum State {
  page = 203,             // about the screen of a state
  furnitureAdvice = 204,  // about a button on a tab of the furniture shop
};

}  // namespace help
