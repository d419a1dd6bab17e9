#pragma once

#include <cstdint>

#include "src/data/PlayState.h"
#include "src/ui/PlayStage.h"

class CPannelFriendShop;
class CleaningController;
class GameSceneTouch;
class GameSceneUI;
class Guests;
class NetworkLock;
class Prompts;
class ShopOnMap;

/// The shop being played: the running scene's child with tag 101. Screens, popups and replies find it through
/// ZupUtility::getGameScene and reach everything else from here. GameScene.cpp has the order of a frame, and of those
/// who may take a tap. The title builds it:
///
///   Scene* scene = GameScene::scene();
///   scene->addChild(new Layer, 0, GameScene::baseTag);
///   scene->addChild(new Layer, 1, GameScene::mapTag);
///   GameScene* play = GameScene::node();
///   scene->addChild(play, 3, GameScene::sceneTag);
///   play->initVariable();
///   director::replace(scene);
class GameScene : public PlayStage {
 public:
  using enum PlayState::GameState;

  GameScene();
  ~GameScene() override;

  static Scene* scene() { return new Scene; }
  static GameScene* node();
  void initVariable();

  int getGameState() const { return PlayState::current().gameState; }
  void setGameState(int state) { PlayState::current().gameState = state; }

  // Which screen or popup is in front: an inFront::State
  int getGamePopupState() const { return PlayState::current().popupState; }
  /// The state before the last change.
  int getGameOldPopupState() const { return PlayState::current().popupStateBefore; }
  void SetGameOldPopupState(int state) { PlayState::current().popupStateBefore = state; }
  bool isShopInFront() const { return PlayState::current().isShopInFront(); }

  void onEnter() override { PlayState::current().isPlaying = true; }
  void onExit() override { PlayState::current().isPlaying = PlayState::current().isVisitingFriend = false; }

  // Layers and helpers
  GameSceneUI* getGameUI() const { return gameUI_; }
  Node* getLayerMap() const;
  static constexpr float startMapScale = 1.2f;
  void notDrawCharacterAndMap(bool people, bool map) override;
  GameSceneTouch* touch() const { return gameSceneTouch_; }
  CleaningController* cleaning() const { return cleaning_; }
  Guests* guests() const { return guests_; }
  Prompts* prompts() const { return prompts_; }
  /// The buttons over a friend's shop.
  CPannelFriendShop* friendShopPanel() const { return friendShopPanel_; }

  /// The player has tapped the shop there.
  void tap(Point point);

  // NetworkLock.h: while a request is out, touches on the map rest
  void setNetworkLock(bool locked);
  /// Whether touches rest now.
  bool isNetworkLocked() const { return PlayState::current().isNetworkLocked; }

  // GameSceneModes.cpp: from one shop to the next, furnishing, cleaning, and the way back to the title. What stands
  // in the shop is put up and taken away by ShopOnMap.h.
  /// Leaves for that member's shop, or for the player's own, once what was earned is saved. Where that is refused he
  /// stays at home, but never at a friend's.
  void visitShopOf(int64_t memberNo);
  void leaveForNextShop();
  /// The shop of player().shownMemberNo takes the place of the one that is shown, which may be the same.
  void processForVisitingFriend();

  /// The patcher has what the shop needs, ...
  void downloadCompleteLoadResource();
  void initAfterDBLoad();
  /// ... or what a player without a shop does: he chooses what he looks like; again, when the server didn't take what
  /// he chose.
  void downloadCompleteLoadResourceNewUser();

  /// For furnishing: nobody is in the shop, and the HUD makes room.
  void openInteriorMode();
  /// Everybody comes back.
  void closeInteriorMode();
  bool getM_isRelocateMode() const { return PlayState::current().isRelocateMode; }

  void startCleaning();
  void finishCleaning();
  void BackToMenuScene();
  void BackToMenuSceneLogin();

 private:
  // GameScene.cpp
  void init();
  void update(float seconds);
  void gameLoop(float seconds);
  void askForShop();
  void gameStageProc(float seconds);
  void updateOwnShop(float seconds);
  bool isFirstFrameDue_ = false;  // of play: the shop is asked for then
  bool isCareAskedFor_ = false;

  // GameSceneModes.cpp
  void beginPlay();
  void beginAtHome();
  void beginVisit();
  void leaveShop();
  void leaveForTitle();
  int64_t nextShop_ = 0;

  const Ptr<NetworkLock> networkLock_;
  const Ptr<GameSceneUI> gameUI_;
  const Ptr<CPannelFriendShop> friendShopPanel_;
  const Ptr<Guests> guests_;
  const Ptr<Prompts> prompts_;
  const Ptr<ShopOnMap> shop_;
  Ptr<Layer> layerCharacter_;
  Ptr<GameSceneTouch> gameSceneTouch_;
  Ptr<CleaningController> cleaning_;
};

namespace ZupUtility {

/// Null while another scene runs.
GameScene* getGameScene();
inline GameScene* getGameScenePtr() { return getGameScene(); }

}  // namespace ZupUtility
