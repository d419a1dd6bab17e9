#pragma once

#include "engine/Scene.h"

class ZupBaseLayer;

/// What lies over what on the map's layer.
namespace mapOrder {

enum Z {
  ground = 0,
  rubbish = 1,
  housesBehind = 3,
  shadows = 29,
  objects = 30,
  cabinetSigns = 404,
  overFurniture = 405,
  overPeople = 406,
  deliveries = 407,
  rewards = 415,
  guideArrow = 451,
  housesBefore = 900
};

}  // namespace mapOrder

/// The same for the play scene.
namespace stageOrder {

enum Z {
  rewards = 1,
  furnishing = 4,
  quests = 5,
  hud = 6,
  screens = 6,
  popups = 99,
  trainingBubble = 415,
  cleaning = 415,
  loading = 435,
  waitingMark = 436,
  popupsOverLoading = 440,
  guideArrow = mapOrder::guideArrow
};

}  // namespace stageOrder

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
