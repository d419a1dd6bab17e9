#pragma once

#include <array>
#include <string>

/// What a quest can ask the player to do. A goal may also have a target, such as a certain licence. The comments say
/// what the target stands for.
namespace QuestKind {
enum : int {
  productsOrdered = 0,  // the kind of beauty products (BeautyMtrlData::num)
  clerkWorkBegun = 1,   // the licence with which a clerk begins to work
  licenceLearnt = 2,    // the licence
  clerkHired = 3,       // the clerk
  furniturePlaced = 4,  // the furniture's kind, from 1
  // For a complete service: completeServiceOffset + LicenseData::Kind, such as 100 for a haircut. If the shop master
  // has brought something to a waiting customer: 1 coffee, 2 a magazine, 3 a cookie.
  serviceFinished = 5,
  adviceGiven = 6,                  // 1 for a customer, 2 for a passer-by
  licenceUpgraded = 7,              // the licence whose level the player has raised
  visitRewardTaken = 8,             // no target; the player gets this reward in a friend's shop
  shopCleaned = 9,                  // no target; the last piece of rubbish is gone
  customerHelped = 10,              // the service that went wrong (ServiceStep::questKind)
  jobRegistered = 11,               // the part-time job
  jobPayCollected = 12,             // no target; the pay is for work in a friend's shop
  licenceSetRewardTaken = 13,       // the licence set
  giftOpened = 15,                  // what the gift contained (giftMessages::Gift)
  decorationBonusEarned = 16,       // not used
  clerkEarningsCollected = 17,      // the clerk who has earned something
  furnitureEarningsCollected = 18,  // the kind of the furniture that has earned something, from 1
  trashCleaned = 19,                // the kind of rubbish, from 1
  clothesBought = 20,               // no target
  topTapped = 21,                   // the top (a piece of clothing) of the person whom the player has tapped
  hairstyleTapped = 22,             // the hairstyle of the person whom the player has tapped
  doneInFriendsShop = 23,           // not used; would count only in a friend's shop
  shopExtended = 24,                // the new size (ShopSizeData::extensionStep)
  profileSaved = 25,                // no target, like the next two
  friendCaredFor = 26,              // the player has helped in a friend's shop
  deliverySaved = 27,               // beauty products that a friend hadn't taken in time
  end,                              // one more than the last
};

/// The target of serviceFinished is this number plus the licence's kind if the service is complete.
inline constexpr int completeServiceOffset = 100;
/// The target of a goal for which every complete service counts, whatever its kind.
inline constexpr int anyCompleteService = 99;
}  // namespace QuestKind

/// One thing to do, and how far the player is.
struct QuestGoal {
  bool exists() const { return kind != -1; }
  bool isReached() const { return kind >= 0 && kind < QuestKind::end && progress >= requiredCount; }

  std::string title;
  std::string instructions;  // tells the player how to do it
  int kind = -1;             // a QuestKind; -1 if the quest has no such goal
  int target = -1;           // which licence, clerk and so on (see QuestKind); 0 if any will do
  int requiredCount = -1;    // how often the player has to do it
  int cashToFinish = -1;     // the price in cash for finishing it at once
  int progress = 0;          // how often the player has done it
};

/// A quest. Its file describes it, and the server stores how far the player is.
struct QuestData {
  enum Reward { gold, experience, cash, furniture, hearts };

  bool isComplete() const { return goals[0].isReached() && (!goals[1].exists() || goals[1].isReached()); }

  // From the file
  int numberInFile = -1;  // equal to `number` if the file describes this quest
  std::string title;
  int level = 0;       // the player's level from which the quest is shown
  int storyType = -1;  // not used
  // Pictures: in the list of an episode's quests (EpisodeData), on the HUD's button, and in the quest's window
  std::string thumbnail;
  std::string icon;
  std::string image;
  std::array<QuestGoal, 2> goals;
  int rewardType = -1;   // a Reward
  int rewardValue = -1;  // the amount, or the number of the furniture
  std::string rewardGiverName;
  int rewardGiverNumber = -1;
  std::string rewardText;  // what the guide says when the player gets the reward

  // Shared with the server
  int slot = 0;     // the slot that the quest takes (QuestSlots.h)
  int chain = 0;    // the number of its chain (QuestSlots.h); 0 for a story
  int number = -1;  // its place in the chain, from 1
  bool isAccepted = false;
  // The reward that the server gives. It is copied from the file when the quest begins.
  int serverRewardType = -1;
  int serverRewardValue = -1;
  bool isRewarded = false;  // the player has taken the reward
  int cashUsed = 0;         // the cash with which a request pays for finishing a goal, otherwise 0

  /// The quest as ten numbers, as it is sent to the server. The server's replies contain the first nine.
  using Numbers = std::array<int, 10>;
  Numbers forServer() const;
  static QuestData fromServer(const Numbers& numbers);
};

/// The story of a quest. Before the player accepts the quest, characters say the lines in `talk`. The quest's window
/// shows `textBefore`, or `textAfter` when all goals are reached.
struct QuestMentData {
  struct Line {
    std::string characterNumber;
    std::string name;
    std::string text;
  };
  int questNumber = -1;
  std::array<Line, 4> talk;
  std::string textBefore;
  std::string textAfter;
};

/// A part of a story, with up to three quests.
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
  std::string gradeName;
  int star = -1;
  std::string storyTitle;
  std::string title;
  std::string description;
  int characterNumber = -1;  // the number of the character whose picture is shown
  std::array<int, 3> questNumbers{-1, -1, -1};
  std::array<Quest, 3> quests;
};
