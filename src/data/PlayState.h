#pragma once

#include <optional>
#include <string>

/// What can be in front of the player. The numbers are the tags of the screens and popups too, and the lower ones
/// take touches later.
namespace inFront {

enum State {
  nothing = 0,
  shop = 1,  // the player's own, with nothing over it
  clerkDress = 2,
  licences = 3,
  beautyMagazine = 4,
  staff = 5,
  options = 7,
  help = 8,
  furnitureShop = 9,
  beautyProducts = 10,
  styleBook = 11,
  partTimeJobs = 13,
  newCharacter = 14,
  licenceNotice = 15,  // a licence can be raised; the shop goes on beneath
  collections = 17,
  shopClasses = 18,
  clothesOrder = 24,
  orderRefused = 25,
  friendList = 26,
  quest = 30,
  cashShop = 41,
  wings = 44,
  enteringFriendShop = 46,  // on the way from one shop to the other
  friendShop = 47,
  leavingFriendShop = 48,
  allClean = 49,  // the award for a clean-up
  friendSearch = 51,
  friendRewards = 52,
  ranking = 53,
  dailyBonus = 61,
  screenshot = 63,
  message = 64,
  question = 65,
  review = 81,
  friendListScreen = 83,
  friendStrip = 84,
  mysteryShop = 87,
  mysteryBoxMenu = 88,  // the boxes of one kind
  jobRequest = 89,      // a friend is being asked for a part-time job
  levelUp = 90,
  friendMessage = 91,
  friendQuestion = 92,
  mysteryBox = 95,
  messengerText = 96,
  guestBook = 97,
  guestBookEntry = 98,
  guestBookDeletion = 99,
  guestBookFriend = 100,
  dailySale = 102,
  decorationPoints = 103,
  dailySaleNotice = 104,
  monthSale = 105,
  visitAlarm = 108,
  visitIcon = 109,
  visitors = 110,
  notices = 111,
  giftsReceived = 112,
  thanks = 113,
  recommender = 114,
  recommendation = 115,
  cleanerShop = 116,
  firstPurchase = 117,
  friendCashShop = 118,

  // Popups that others open by these; they lie there as a message or a question
  styleAdvice = 201,  // for a customer, of a sex
  clerkWork = 202,    // of a clerk
  betterJob = 205,    // a part-time job pays more from now on: its number
  newJobs = 206,      // a licence set has opened some: its number
};

}  // namespace inFront

/// What the player is doing just now. The play scene and its HUD keep it; whoever stands below them reads it here.
struct PlayState {
  static PlayState& current();

  /// No screen is: only the shop and its HUD are to be seen.
  bool isShopInFront() const { return popupState == inFront::shop || popupState == inFront::licenceNotice; }
  /// The same, or a friend's shop.
  bool isAnyShopInFront() const { return isShopInFront() || popupState == inFront::friendShop; }

  /// From the first frame to play: the server is asked for the shop, its pictures are fetched, it is put up.
  enum GameState { loading, waitingForInit, downloading, loaded, playing, decorating, leavingForTitle = 7 };

  bool isPlaying = false;  // the play scene runs
  int gameState = loading;
  int popupState = inFront::nothing;
  int popupStateBefore = inFront::nothing;
  bool isRequestOut = false;     // buttons rest, so that nothing is asked for twice
  bool isNetworkLocked = false;  // it takes its time: all touches rest
  double surprisedUntil = 0;     // a window came unasked: a finger on its way was meant for the shop

  bool isVisitingFriend = false;
  bool isNewUser = false;
  bool isInteriorMode = false;  // the shop is being furnished
  bool isRelocateMode = false;  // and its pieces are being moved

  // The HUD
  bool isLoadingShown = false;  // over everything
  bool isPopupOverLoading = false;
  bool isFriendListOpen = false;
  bool isTrainingPending = false;  // somebody asks for a part-time job
  bool isTrainingPopupShown = false;
  /// The main menu, and what two of its buttons open over it.
  enum Menu { noMenu, subMenu, decorationMenu, licenceMenu } menu = noMenu;
  bool isPlayInfoShown = false;

  // What replies and screens leave for the play scene
  bool renameClerks = false;  // their balloons went with the surface
  bool partTimeCheck = false;
  bool levelUpPending = false;
  std::optional<int> noticeReward;  // followed a notice that pays: its kind

  bool isEventAlertDue = false;
  /// What an event tells the player, and where it leads.
  struct EventAlert {
    std::string title, text, link;
    int type = 0;
  } eventAlert;
};

/// The shop that is shown, or that is being put up, is a friend's.
inline bool isVisitingFriend() { return PlayState::current().isVisitingFriend; }

namespace ZupUtility {

/// Nobody plays in the title, nor on the way back to it.
bool IsGamePlaying();
/// What is in front; nothing without a play scene.
int getGamePopupState();

}  // namespace ZupUtility
