#pragma once

#include "engine/Scene.h"

class ZupBaseLayer;

/// The play scene as the screens and popups over it know it: what they stand on, and what makes room for them.
class PlayStage : public Layer {
 public:
  // Tags among the running scene's children
  static constexpr int baseTag = 100;
  static constexpr int sceneTag = 101;
  static constexpr int mapTag = 102;

  /// Null while another scene runs.
  static PlayStage* current();
  static Node* mapLayer();
  /// On the map: people and furniture, in the order in which they are drawn.
  static Node* objectLayer();
  static constexpr int objectTag = 104;

  /// The one screen over the shop, beneath the popups; null while there is none.
  ZupBaseLayer* screen() const;
  /// Another screen is in front; beneath the popups, while there are any. What was there until now goes.
  void setGamePopupState(int state);
  /// The same whatever lies over it: for the popups themselves.
  void putInFront(int state);

  /// Shows or hides the people and the map behind a full screen.
  virtual void notDrawCharacterAndMap(bool people, bool map) = 0;
};

namespace ZupUtility {

/// PlayStage::setGamePopupState, where there is a stage.
void setGamePopupState(int state);

}  // namespace ZupUtility
