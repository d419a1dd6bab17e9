#pragma once

#include <optional>
#include <string>

/// What can be in front of the player: a shop, a screen or a pop-up. Each number is also the tag of its screen or
/// pop-up. Screens and pop-ups with higher numbers receive touches first.
namespace inFront {

enum State {
  nothing = 0,
  shop = 1,  // the player's own shop, without a screen over it
  clerkDress = 2,
  licences = 3,
  beautyMagazine = 4,  // shows the sets of licences
  staff = 5,
  options = 7,
  help = 8,
  furnitureShop = 9,
  beautyProducts = 10,
  styleBook = 11,  // gives a clerk work
  partTimeJobs = 13,
  newCharacter = 14,         // a new player chooses between a woman and a man
  licenceNotice = 15,        // says that a licence can be levelled up; the shop stays active below it
  collections = 17,          // events in which players exchange collected things for furniture
  shopClasses = 18,          // shows how the shop's class rises with the player's level
  clothesOrder = 24,         // the player orders clothes from a friend
  clothesOrderRefused = 25,  // a message: why these clothes can't be ordered
  friendList = 26,           // not used: the list of friends is friendListScreen
  quest = 30,
  cashShop = 41,
  wingsShop = 44,           // sells wings, with which the clerks walk faster for some time
  enteringFriendShop = 46,  // the friend's shop is being loaded
  friendShop = 47,
  leavingFriendShop = 48,  // the player's own shop is being loaded
  cleanUpAward = 49,       // appears when the last piece of rubbish has been removed from a shop
  friendSearch = 51,
  friendRewards = 52,  // the rewards for adding and inviting many friends
  ranking = 53,
  dailyBonus = 61,
  screenshot = 63,
  message = 64,        // a message with one button
  question = 65,       // a question with two buttons, or another pop-up over a screen
  reviewRequest = 81,  // asks the player to review the game in the phone's app store
  friendListScreen = 83,
  neighbours = 84,  // shown in a friend's shop: the previous and the next friend in the list
  mysteryShop = 87,
  mysteryBoxMenu = 88,  // the boxes of one kind
  jobRequest = 89,      // the player asks a friend for a part-time job
  levelUp = 90,
  friendMessage = 91,   // a message about writing to friends on the messenger, such as the reward for invitations
  friendQuestion = 92,  // asks whether to write to a friend on the messenger
  mysteryBox = 95,
  messengerText = 96,  // lets the player choose a text for a friend on the messenger
  guestBook = 97,
  guestBookEntry = 98,
  guestBookDeletion = 99,
  guestBookFriend = 100,  // asks whether the writer of a guest book entry shall become a friend
  dailySale = 102,
  decorationPoints = 103,  // shows the shop's popularity while it is furnished
  dailySaleNotice = 104,
  monthSale = 105,
  visitAlarm = 108,  // says that friends have visited the player's shop
  visitIcon = 109,   // the small button that replaces `visitAlarm` after some seconds
  visitors = 110,    // the list of the friends who have visited the shop
  notices = 111,
  giftsReceived = 112,
  thanks = 113,               // friends thank the player for a gift
  recommender = 114,          // asks a new player who has recommended the game
  recommendation = 115,       // a message about recommending the game, such as the bonus for it
  cleaningServiceShop = 116,  // sells a service that cleans friends' shops
  firstPurchase = 117,
  friendCashShop = 118,  // the cash shop during a visit, with services for friends' shops

  // Screen::open() opens pop-ups by these numbers. While they are open, the state is `message` or `question`.
  styleAdvice = 201,  // arguments: the person who asks, and this person's gender
  clerkWork = 202,    // argument: the clerk
  betterJob = 205,    // a part-time job pays more from now on; argument: its number
  newJobs = 206,      // a licence set has opened part-time jobs; argument: the set's number
};

}  // namespace inFront

/// What the player is doing now. Higher layers update it, and the layers below them read it here.
struct PlayState {
  static PlayState& current();

  /// Whether the player sees only his own shop and its HUD, without any screen.
  bool isShopInFront() const { return screenInFront == inFront::shop || screenInFront == inFront::licenceNotice; }
  /// Like isShopInFront(), but also true in a friend's shop.
  bool isAnyShopInFront() const { return isShopInFront() || screenInFront == inFront::friendShop; }

  /// The stages of play, in their order.
  enum GameState {
    loading,         // the shop hasn't been requested yet
    waitingForInit,  // waits for the server's data about the shop
    downloading,     // downloads the shop's pictures, and then builds the shop
    loaded,          // the shop is built, and its sounds are still being loaded
    playing,
    decorating,          // the player is furnishing the shop
    leavingForTitle = 7  // there is no stage 6
  };

  bool isPlaySceneRunning = false;
  int gameState = loading;               // a GameState
  int screenInFront = inFront::nothing;  // an inFront::State
  int previousScreenInFront = inFront::nothing;
  bool isRequestPending = false;  // a reply is missing; screens ignore taps, so that nothing is requested twice
  bool areTouchesLocked = false;  // a reply has been missing for a moment, so all touches are ignored
  /// Taps are ignored until this time (gameClock::now()). Prompts sets it when it opens a window, because the player
  /// may have wanted to tap the shop.
  double ignoreTapsUntil = 0;

  bool isVisitingFriend = false;
  bool isNewUser = false;          // the player has no shop yet
  bool isFurnishingShop = false;   // begins and ends together with the stage `decorating`
  bool isMovingFurniture = false;  // furniture that stands in the shop is being moved

  // The HUD
  bool isLoadingShown = false;      // the loading screen covers everything
  bool isPopupOverLoading = false;  // a pop-up lies over the loading screen and accepts touches
  bool isFriendListOpen = false;
  bool isFriendAskingForJob = false;  // a friend asks for a part-time job in the player's shop
  bool isJobRequestShown = false;     // the pop-up with that request is open
  /// The part of the main menu that is open: the menu itself, or what its decoration or licence button opens.
  enum Menu { noMenu, mainMenu, decorationMenu, licenceMenu } menu = noMenu;
  bool isStaffHintShown = false;  // a panel recommends a clerk whom the player can hire

  // What has to be done later
  bool areClerkNamesLost = false;   // the textures of the clerks' names were lost, so they have to be created again
  bool isJobOfferDue = false;       // the shop master of the visited friend has to offer the player a part-time job
  bool isLevelUnconfirmed = false;  // the server has raised the player's level and expects a confirmation
  /// The kind of reward that the player gets for opening a notice. nullopt if he hasn't opened such a notice.
  std::optional<int> noticeRewardKind;

  bool isEventAlertDue = false;  // `eventAlert` has to be shown
  /// A pop-up that tells the player about an event, and the page that it opens.
  struct EventAlert {
    std::string title, text, link;
    int type = 0;  // whether there is a page, and where it opens: Prompts.cpp names the values
  } eventAlert;
};

/// Whether the shop that is shown or being loaded belongs to a friend.
inline bool isVisitingFriend() { return PlayState::current().isVisitingFriend; }

namespace ZupUtility {

/// False on the title screen, and while the player is leaving the shop for it.
bool IsGamePlaying();
/// Returns an inFront::State; `nothing` if there is no play scene.
int getGamePopupState();

}  // namespace ZupUtility
