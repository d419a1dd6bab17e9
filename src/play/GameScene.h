#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <type_traits>
#include <vector>

#include "engine/Scene.h"

class CleaningController;
class DecoPop;
class GameSceneDeco;
class GameSceneTouch;
class GameSceneUI;

/// The shop being played: the running scene's child with tag 101. Screens, popups and replies find it through
/// ZupUtility::getGameScene and reach everything else from here.
class GameScene : public Layer {
 public:
  static constexpr int sceneTag = 101;
  static constexpr int baseTag = 100;
  static constexpr int mapTag = 102;

  enum GameState { loading, waitingForInit, downloading, loaded, playing, decorating, leavingForTitle = 7 };

  GameScene();
  ~GameScene() override;

  static GameScene* node();
  /// Sets the scene up once it is in its place beside the map.
  void initVariable();

  // The popup state: which screen or popup is in front. 1 is the shop itself, 64 and 65 are messages.
  int getGamePopupState() const { return m_gamePopupState; }
  /// The state before the last change.
  int getGameOldPopupState() const { return m_oldPopupState; }
  void SetGameOldPopupState(int state) { m_oldPopupState = state; }
  void setGamePopupState(int state, bool updateHud, bool applyHud, bool extra);
  /// No screen is: only the shop and its HUD are to be seen.
  bool isShopInFront() const { return m_gamePopupState == 1 || m_gamePopupState == 15; }

  int getGameState() const { return m_gameState; }
  void setGameState(int state) { m_gameState = state; }

  // GameSceneOpeners.cpp: each opens its screen, or nothing when this is not the moment for it
  void onStartLicenses(int type, bool fromItem, int license);
  void onStartBeautyMagazine(int license);
  void onStartBeautyMagazineSet(int set);
  void onStartEmployee();
  void onStartMetetial();
  void onStartOption();
  void onStartHelp();
  void onStartDecoShop(int tab);
  void onStartBeautyProducts(int a, int b, int mode, int c);
  void onStartStyleBook(int a, int b, int c);
  void onStartGiveGift();
  void onStartTrainingScene(int a, int b);
  void onStartCollect(int page);
  void onStartShopClass(bool fromMenu);
  void onStartAddCashGold(int page);
  void onStartDailyPopup();
  void onStartReviewPromotion();
  void onStartMysteryShop();
  void onStartDailySale();
  void onStartMonthSale(int kind);
  void onStartCashShop();
  void onStartStyleBookPopup(int a);
  void onStartStyleAdvice(int guest, int sex);
  static void onStartPopupReJoinUser();
  static void onStartPopupNoJoinTime();

  // GameSceneNetwork.cpp: while a request is out, touches on the map rest
  void setNetworkLock(bool locked);
  /// Whether touches rest now.
  bool isNetworkLocked() const { return m_isLockShown; }

  /// Tells a screen or popup something if it is open: play.tell(&UIEmployees::setPolling, true).
  template <class Screen, class... Arguments>
  void tell(void (Screen::*what)(Arguments...), std::type_identity_t<Arguments>... arguments) {
    if (auto* screen = childByTag<Screen>(Screen::sceneTag)) (screen->*what)(arguments...);
  }

  // Layers and helpers
  GameSceneUI* getGameUI() const { return m_gameUI; }
  Node* getLayerMap() const;
  /// Shows or hides the people and the map behind a full screen.
  void notDrawCharacterAndMap(bool people, bool map);
  GameSceneDeco* getM_gameDeco() const { return m_gameDeco; }
  GameSceneTouch* touch() const { return m_gameSceneTouch; }
  CleaningController* cleaning() const { return m_cleaning; }

  // Modes
  bool isVisitingFriend() const { return m_isVisitingFriend; }
  bool getM_isInteriorMode() const { return m_isInteriorMode; }
  bool getM_isRelocateMode() const { return m_isRelocateMode; }
  int getRecommendState() const { return m_recommendState; }
  void setRecommendState(int state) { m_recommendState = state; }

  // People, shops and modes, to come with the shop world
  void allUserCreate(bool flag, int value);
  void processForAllClerkCreate();
  void addPlayersInShop();
  /// Leaves for that member's shop.
  void visitShopOf(int64_t memberNo);
  void processForVisitingFriend();
  void visitFriendShopWithSiteID();
  void BackToMenuScene();
  void BackToMenuSceneLogin();
  void releaseDeco();
  void startCleaning();
  void finishCleaning();
  void scheduleStateBalloon();
  void unscheduleStateBalloon();
  void schedulePlayerInfo();
  void unschedulePlayerInfo();
  void createRandomViralPoint(const std::vector<int64_t>& members, int kind);
  void setEventSystemAlert(const std::string& title, const std::string& text, const std::string& link, int type);
  void alertView(int button);
  void SavePhotoState();
  void getOneTimeMtrlInfo();
  /// The shop's resources have arrived; those of a new player's.
  void downloadCompleteLoadResource();
  void downloadCompleteLoadResourceNewUser();
  void initAfterDBLoad();

  /// A clerk as the server describes him.
  struct Clerk {
    int id = 0;
    int npc = 0;  // -1 is the player, who runs the shop
    std::string name;
    int job = 0;
    int gender = 0;
    int license = 0;                           // what he is working on, 0 for nothing
    std::vector<std::pair<int, int>> clothes;  // kind and item
    bool isLimited = false;
    std::string hiredUntil;
  };
  std::vector<Clerk> clerks;  // with a job; the shop master comes first
  std::vector<Clerk> idleClerks;

  /// One tile of the shop shown, and one piece of furniture, as the server keeps them.
  struct Tile {
    int x = 0, y = 0, type = 0;
  };
  struct Piece {
    int x = 0, y = 0, id = 0, kind = 0, size = 0, order = 0, direction = 0;
  };
  std::vector<Tile> tiles;
  std::vector<Piece> pieces;

  /// What an event tells the player, and where it leads.
  struct EventAlert {
    std::string title, text, link;
    int type = 0;
  } eventAlert;

  // What replies and screens leave for the scene
  bool m_isVisitingFriend = false;
  bool m_isNewUser = false;
  bool m_showIntroMovie = false;
  bool m_renameClerks = false;
  bool m_partTimeCheck = false;
  bool m_levelUpPending = false;
  bool m_areNameBalloonsLost = false;  // with the surface: the clerks need new ones
  bool m_isEventAlertDue = false;
  bool m_isNicknameSearchReady = true;
  std::optional<int> noticeReward;  // followed a notice that pays: its kind

 private:
  void showHudFor(int popupState);

  int m_gameState = loading;
  int m_gamePopupState = 0;
  int m_oldPopupState = 0;
  int m_recommendState = 0;
  bool m_isInteriorMode = false;
  bool m_isRelocateMode = false;
  bool m_isLockShown = false;
  Ptr<GameSceneUI> m_gameUI;
  Ptr<GameSceneDeco> m_gameDeco;
  Ptr<GameSceneTouch> m_gameSceneTouch;
  Ptr<CleaningController> m_cleaning;
};
