#pragma once

#include <cstdint>

#include "src/data/PlayState.h"
#include "src/ui/PlayStage.h"

class CPannelFriendShop;
class CleaningController;
class GameSceneTouch;
class GameSceneUI;
class ShopPeople;
class NetworkLock;
class Prompts;
class ShopOnMap;

/// The play scene: it shows a shop and runs the game there. Screens, pop-ups and reply handlers get it from
/// ZupUtility::getGameScene(), and reach the other objects of the play scene through it. In GameScene.cpp, update()
/// shows what happens in each frame, and handleTap() which objects may handle a tap first.
class GameScene : public PlayStage {
 public:
  using enum PlayState::GameState;

  GameScene();
  ~GameScene() override;

  /// Creates the root of everything on the screen. The title adds the map's layer and the result of node() to it.
  static Scene* scene() { return new Scene; }
  /// Creates the play scene. In spite of the class's name, it is a node and not a Scene.
  static GameScene* node();
  /// Prepares the map and the people, and starts the frame loop. Call this once, before the scene runs.
  void initVariable();

  // How far the shop is loaded, or what the player does in it: a PlayState::GameState
  int getGameState() const { return PlayState::current().gameState; }
  void setGameState(int state) { PlayState::current().gameState = state; }

  // Which screen or pop-up is in front: an inFront::State
  int getGamePopupState() const { return PlayState::current().screenInFront; }
  /// The state that was in front before the current one.
  int getGameOldPopupState() const { return PlayState::current().previousScreenInFront; }
  void SetGameOldPopupState(int state) { PlayState::current().previousScreenInFront = state; }

  void onEnter() override { PlayState::current().isPlaySceneRunning = true; }
  void onExit() override { PlayState::current().isPlaySceneRunning = PlayState::current().isVisitingFriend = false; }

  // Layers and helpers
  GameSceneUI* getGameUI() const { return gameUI_; }
  Node* getLayerMap() const;
  static constexpr float startMapScale = 1.2f;
  /// Shows the people and the map if the values are true, and hides them otherwise.
  void notDrawCharacterAndMap(bool showPeople, bool showMap) override;
  GameSceneTouch* touchHandler() const { return gameSceneTouch_; }
  CleaningController* cleaningController() const { return cleaningController_; }
  ShopPeople* shopPeople() const { return shopPeople_; }
  Prompts* prompts() const { return prompts_; }
  CPannelFriendShop* friendShopPanel() const { return friendShopPanel_; }

  /// Handles a tap on the shop, at a point of the window.
  void handleTap(Point point);

  // While a request waits for its reply, touches are ignored (NetworkLock.h)
  void setNetworkLock(bool locked);
  bool isNetworkLocked() const { return PlayState::current().areTouchesLocked; }

  // Defined in GameSceneModes.cpp: changing to another shop, furnishing, cleaning, and returning to the title.
  // ShopOnMap.h puts the furniture and people into a shop and removes them.
  /// Saves the player's gains and then opens the shop of that member, who may also be the player. If the save is
  /// refused, the player can't leave the own shop, but can still return from a friend's shop.
  void visitShopOf(int64_t memberNo);
  /// Opens the shop that visitShopOf() has chosen, without saving.
  void enterChosenShop();
  /// Loads the shop of player().shownOwnerMemberNo in place of the one that is shown. Both may be the same.
  void processForVisitingFriend();

  /// Called when everything that the shop needs has been downloaded.
  void downloadCompleteLoadResource();
  /// Puts the shop onto the map. Call this after downloadCompleteLoadResource().
  void initAfterDBLoad();
  /// Called instead of the two functions above if the player has no shop yet. Opens the screen on which the player
  /// creates a character. Called again if the server has refused that character.
  void downloadCompleteLoadResourceNewUser();

  /// Starts furnishing: removes the people from the shop and hides parts of the HUD.
  void openInteriorMode();
  /// Ends furnishing: the people and the HUD come back.
  void closeInteriorMode();
  /// Whether furniture that stands in the shop is being moved.
  bool getM_isRelocateMode() const { return PlayState::current().isMovingFurniture; }

  /// Creates the cleaning controller if there is none yet. It decides which rubbish appears.
  void startCleaning();
  /// Removes all rubbish, because the shop closes.
  void finishCleaning();
  /// Returns to the title. The rules of the game (ZupRuleData) stay loaded.
  void BackToMenuScene();
  /// Returns to the title. The next play scene loads the rules again, unless BackToMenuScene() was called before.
  /// Only tests call this.
  void BackToMenuSceneLogin();

 private:
  // Defined in GameScene.cpp
  void init();
  void update(float seconds);
  void gameLoop(float seconds);
  void requestShop();
  /// Called once a frame while a shop is in front.
  void gameStageProc(float seconds);
  void updateOwnShop(float seconds);
  bool isShopRequestDue_ = false;     // the shop has to be requested in the next frame
  bool isCareListRequested_ = false;  // the server was asked which friends have cared for the player's furniture

  // Defined in GameSceneModes.cpp
  void beginPlay();
  void beginAtHome();
  void beginVisit();
  void leaveShop();
  void leaveForTitle();
  int64_t chosenOwnerMemberNo_ = 0;  // whose shop visitShopOf() has chosen

  const Ptr<NetworkLock> networkLock_;
  const Ptr<GameSceneUI> gameUI_;
  const Ptr<CPannelFriendShop> friendShopPanel_;
  const Ptr<ShopPeople> shopPeople_;
  const Ptr<Prompts> prompts_;
  const Ptr<ShopOnMap> shopOnMap_;
  Ptr<Layer> objectLayer_;
  Ptr<GameSceneTouch> gameSceneTouch_;
  Ptr<CleaningController> cleaningController_;
};

namespace ZupUtility {

/// The running play scene; null while another scene runs.
GameScene* getGameScene();
inline GameScene* getGameScenePtr() { return getGameScene(); }

}  // namespace ZupUtility
