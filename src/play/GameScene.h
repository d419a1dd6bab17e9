#pragma once

#include <cstdint>

#include "src/data/PlayState.h"
#include "src/play/touch/Fingers.h"
#include "src/ui/PlayStage.h"

class CPannelFriendShop;
class CleaningController;
class GameSceneTouch;
class GameSceneUI;
class Guests;
class Prompts;
class cZupIcon;

/// The shop being played: the running scene's child with tag 101. Screens, popups and replies find it through
/// ZupUtility::getGameScene and reach everything else from here. The title builds it:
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
  /// Where people and furniture stand, on the map.
  Node* getLayerCharacter() const { return layerCharacter_; }
  void notDrawCharacterAndMap(bool people, bool map) override;
  void showHudFor(int popupState) override;
  GameSceneTouch* touch() const { return gameSceneTouch_; }
  CleaningController* cleaning() const { return cleaning_; }
  Guests* guests() const { return guests_; }
  Prompts* prompts() const { return prompts_; }
  /// The buttons over a friend's shop.
  CPannelFriendShop* friendShopPanel() const { return friendShopPanel_; }

  // GameSceneNetwork.cpp: while a request is out, touches on the map rest
  void setNetworkLock(bool locked);
  /// Whether touches rest now.
  bool isNetworkLocked() const { return PlayState::current().isNetworkLocked; }

  // GameSceneFingers.cpp: one finger moves the map, two zoom it, and a tap goes to the first who takes it
  void touchesBegan(const std::vector<Touch>& touches) override;
  void touchesMoved(const std::vector<Touch>& touches) override;
  void touchesEnded(const std::vector<Touch>& touches) override;
  void touchesCancelled(const std::vector<Touch>& touches) override;

  // GameSceneEntry.cpp: the patcher has what the shop needs, or what a player without a shop does
  void downloadCompleteLoadResource();
  void initAfterDBLoad();
  /// He chooses what he looks like; again, when the server didn't take what he chose.
  void downloadCompleteLoadResourceNewUser();

  // GameSceneModes.cpp: other shops, furnishing, cleaning, and the way back to the title
  bool getM_isInteriorMode() const { return PlayState::current().isInteriorMode; }
  bool getM_isRelocateMode() const { return PlayState::current().isRelocateMode; }
  /// Leaves for that member's shop, or for the player's own, once what was earned is saved. Where that is refused he
  /// stays at home, but never at a friend's.
  void visitShopOf(int64_t memberNo);
  void leaveForNextShop();
  /// The shop of player().shownMemberNo takes the place of the one that is shown, which may be the same.
  void processForVisitingFriend();
  /// For furnishing: nobody is in the shop, and the HUD makes room.
  void openInteriorMode();
  /// Everybody comes back.
  void closeInteriorMode();
  void startCleaning();
  void finishCleaning();
  void BackToMenuScene();
  void BackToMenuSceneLogin();

 private:
  // GameScene.cpp
  void init();

  // GameSceneLoop.cpp
  void update(float seconds);
  void gameLoop(float seconds);
  void askForShop();
  void gameStageProc(float seconds);
  void updateOwnShop(float seconds);
  bool isFirstFrameDue_ = false;  // of play: the shop is asked for then
  bool isCareAskedFor_ = false;

  // GameSceneFingers.cpp
  bool hearsFingers() const;
  void tap(Point point);
  Fingers fingers_;

  // GameSceneNetwork.cpp
  void initLoadingAniDraw();
  void watchNetwork();
  bool isLockWanted_ = false;
  Ptr<cZupIcon> lockMark_;
  double lockStart_ = 0;
  bool lostPopupShown_ = false;

  // GameSceneEntry.cpp
  void putUpShop();
  void showStandIcons();
  bool preloadSound();
  void beginPlay();
  void beginAtHome();
  void beginVisit();
  Ptr<Ref> shopPictures_;  // while they are being read
  int preloadedSounds_ = 0;

  // GameSceneModes.cpp
  void leaveShop();
  void sendEverybodyAway();
  void leaveForTitle();
  int64_t nextShop_ = 0;
  bool isCleaning_ = false;

  Ptr<Layer> layerCharacter_;
  Ptr<GameSceneUI> gameUI_;
  Ptr<CPannelFriendShop> friendShopPanel_;
  Ptr<GameSceneTouch> gameSceneTouch_;
  Ptr<CleaningController> cleaning_;
  Ptr<Guests> guests_;
  Ptr<Prompts> prompts_;
};

namespace ZupUtility {

/// Null while another scene runs.
GameScene* getGameScene();
inline GameScene* getGameScenePtr() { return getGameScene(); }

}  // namespace ZupUtility
