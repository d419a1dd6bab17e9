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
  objects = 30,         // people and furniture
  cabinetSigns = 404,   // show the state of an order for beauty products
  overFurniture = 405,  // balloons, and the broom that sweeps up rubbish
  overPeople = 406,     // balloons
  deliveries = 407,     // of beauty products
  rewards = 415,
  guideArrow = 451,  // points at what the player should tap
  housesInFront = 900
};

}  // namespace mapOrder

/// The z-order in the play scene.
namespace stageOrder {

enum Z {
  rewards = 1,     // fly to their counters
  furnishing = 4,  // the buttons with which the player furnishes the shop
  quests = 5,      // the buttons that open the quests
  hud = 6,
  screens = 6,
  popups = 99,
  trainingBubble = 415,  // a friend's request for a part-time job
  cleaning = 415,        // how much rubbish is left, and the award when all of it has been removed
  loading = 435,
  waitingMark = 436,  // shown while the server hasn't replied
  popupsOverLoading = 440,
  guideArrow = mapOrder::guideArrow
};

}  // namespace stageOrder

/// The part of the play scene that screens and pop-ups need. They are added to it, and it knows which of them is in
/// front.
class PlayStage : public Layer {
 public:
  // Tags of the running scene's children: the street behind the shop, this layer, and the map with the shop
  static constexpr int streetTag = 100;
  static constexpr int stageTag = 101;
  static constexpr int mapLayerTag = 102;

  /// Null while another scene runs.
  static PlayStage* current();
  static Node* mapLayer();
  /// The layer on the map that contains the people and the furniture in their drawing order.
  static Node* objectLayer();
  static constexpr int objectLayerTag = 104;

  /// The open screen, which is in front of the shop and behind all pop-ups. Null if there is none.
  ZupBaseLayer* currentScreen() const;
  /// Makes `state` (an inFront::State) the state in front, or the state behind the pop-ups if there are any. If
  /// another screen is open, it is removed.
  void setGamePopupState(int state);
  /// Makes this the state in front, even if pop-ups are open. Only for the pop-ups themselves.
  void setFrontState(int state);

  /// In spite of its name, shows the people and the map if the values are true, and hides them if they are false.
  /// Screens that cover the whole shop hide both.
  virtual void notDrawCharacterAndMap(bool showPeople, bool showMap) = 0;
};

namespace ZupUtility {

/// Calls PlayStage::setGamePopupState() if the play scene is running.
void setGamePopupState(int state);

}  // namespace ZupUtility
