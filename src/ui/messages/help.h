#pragma once

/// The states of the pop-ups that explain something. To open one: Screen::open(help::page, {sceneTag}). While it is
/// open, the state in front is inFront::question.
namespace help {

enum State {
  page = 203,             // explains the screen with the given state
  furnitureAdvice = 204,  // explains a button on a tab of the furniture shop
};

}  // namespace help
