#pragma once

#include "engine/Scene.h"

class ZupBaseLayer;

/// The z-order on the layer of the map.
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
  housesInFront = 900
};

}  // namespace mapOrder

/// The z-order in the play scene.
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

/// The part of the play scene that screens and pop-ups need. They are added to it, and it knows which of them is in
/// front.
class PlayStage : public Layer {
 public:
  // Tags among the running scene's children
  static constexpr int baseTag = 100;
  static constexpr int sceneTag = 101;
  static constexpr int mapTag = 102;

  /// Null while another scene runs.
  static PlayStage* current();
  static Node* mapLayer();
  /// The layer on the map that contains the people and the furniture in their drawing order.
  static Node* objectLayer();
  static constexpr int objectTag = 104;

  /// The open screen, which is in front of the shop and behind all pop-ups. Null if there is none.
  ZupBaseLayer* currentScreen() const;
  /// Makes `state` (an inFront::State) the state in front, or the state behind the pop-ups if there are any. If
  /// another screen is open, it is removed.
  void setGamePopupState(int state);
  /// Makes this the state in front, even if pop-ups are open. Only for the pop-ups themselves.
  void setFrontState(int state);

  /// In spite of its name, shows the people and the map if the values are true, and hides them if they are false.
  /// Screens that cover the whole shop hide both.
  virtual void notDrawCharacterAndMap(bool people, bool map) = 0;
};

namespace ZupUtility {

/// Calls PlayStage::setGamePopupState() if the play scene is running.
void setGamePopupState(int state);

}  // namespace ZupUtility
