#pragma once

#include <array>
#include <string>

/// What the player can do for a quest. The comments say what a goal's target names, where it has one.
namespace QuestKind {
enum : int {
  productsOrdered = 0,  // `num` of the beauty products
  styleWorkGiven = 1,   // the licence
  licenceLearnt = 2,    // the licence
  clerkHired = 3,       // the clerk
  furniturePlaced = 4,  // the furniture's kind, from 1
  // For a complete service: wholeService + the kind of the customer's licence. If the shop master has brought
  // something to a waiting customer: 1 coffee, 2 a magazine, 3 a cookie.
  serviceFinished = 5,
  adviceGiven = 6,             // 1 for a customer, 2 for somebody passing by
  licenceUpgraded = 7,         // the licence
  visitRewardTaken = 8,        // no target; happens in a friend's shop
  shopCleaned = 9,             // no target; happens when everything is clean
  customerHelped = 10,         // the service that went wrong
  jobBought = 11,              // the part-time job
  jobPayCollected = 12,        // no target; happens when the player collects the pay for work in a friend's shop
  licenceRewardTaken = 13,     // the set
  giftOpened = 15,             // what was in it
  decorationBonusEarned = 16,  // not used
  clerkCollected = 17,         // the clerk
  furnitureCollected = 18,     // the furniture's kind, from 1
  trashCleaned = 19,           // the trash's kind, from 1
  clothesBought = 20,          // no target
  topTapped = 21,              // the top of a person whom the player has tapped
  hairstyleTapped = 22,        // the hairstyle of a person whom the player has tapped
  doneInFriendsShop = 23,      // not used; would count only in a friend's shop
  shopExtended = 24,           // number of the new size
  profileSaved = 25,
  friendCaredFor = 26,
  deliverySaved = 27,
  end,  // one more than the last
};

/// Added to the kind of licence when serviceFinished reports a complete service.
inline constexpr int wholeService = 100;
/// The target of a goal for which every complete service counts, whatever its kind.
inline constexpr int anyWholeService = 99;
}  // namespace QuestKind

/// One thing to do, and how far the player is.
struct QuestGoal {
  bool exists() const { return kind != -1; }
  bool isReached() const { return kind >= 0 && kind < QuestKind::end && progress >= requiredCount; }

  std::string title;
  std::string instructions;  // tells the player how to do it
  int kind = -1;             // a QuestKind; -1 without a goal
  int target = -1;           // 0 for any
  int requiredCount = -1;    // how many
  int cashToFinish = -1;     // the price in cash for finishing it at once
  int progress = 0;
};

/// A quest: what its file says, and what the server stores.
struct QuestData {
  enum Reward { gold, experience, cash, furniture, hearts };

  bool isComplete() const { return goals[0].isReached() && (!goals[1].exists() || goals[1].isReached()); }

  // From the file
  int numberInFile = -1;  // the number that the file gives it; differs from `number` if the file has no such quest
  std::string title;
  int level = 0;       // the player's level from which it is shown
  int storyType = -1;  // not used
  std::string thumbnail;
  std::string icon;
  std::string image;
  std::array<QuestGoal, 2> goals;
  int rewardType = -1;   // a Reward
  int rewardValue = -1;  // the amount, or which furniture
  std::string rewardGiverName;
  int rewardGiver = -1;    // the character who gives the reward
  std::string rewardText;  // what the guide says about it

  // Shared with the server
  int slot = 0;
  int chain = 0;            // the chain of quests that it belongs to (QuestSlots.h); 0 for a story
  int number = -1;          // its place in the chain, from 1
  bool isAccepted = false;  // the player has accepted the quest
  // The reward that the server will give
  int serverRewardType = -1;
  int serverRewardValue = -1;
  bool isRewarded = false;
  int cashUsed = 0;  // paid to finish a goal; only for the request that pays

  /// The ten numbers that are sent to the server. It returns the first nine.
  using Numbers = std::array<int, 10>;
  Numbers forServer() const;
  static QuestData fromServer(const Numbers& numbers);
};

/// What people say before, during and after a quest.
struct QuestMentData {
  struct Line {
    std::string character;  // number of the character
    std::string name;
    std::string text;
  };
  int questNumber = -1;
  std::array<Line, 4> talk;
  std::string textBefore;
  std::string textAfter;
};

/// Three quests of a story that belong together.
struct EpisodeData {
  struct Quest {
    int number = -1;
    std::string title;
    std::string thumbnail;
    int rewardType = -1;
    int rewardValue = -1;
  };
  int episodeNumber = -1;
  int scenario = -1;  // not used, like the next three
  int shopGrade = -1;
  std::string gradeName;  // name of the shop at that grade
  int star = -1;
  std::string storyTitle;
  std::string title;
  std::string description;
  int character = -1;
  std::array<int, 3> questNumbers{-1, -1, -1};
  std::array<Quest, 3> quests;
};
