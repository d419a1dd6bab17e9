#pragma once

#include <array>
#include <string>

/// One thing to do, and how far the player is.
struct QuestGoal {
  std::string title;
  std::string subject;
  int kind = -1;    // what counts, see QuestBook::Change_Quest_Value; -1 without a goal
  int target = -1;  // 0 for any
  int value = -1;   // how many
  int cash = -1;    // what finishing it at once costs
  int progress = 0;
  bool isComplete = false;
};

/// A quest as its file tells it, and what the server knows of it.
struct QuestData {
  enum Reward { gold, experience, cash, furniture, hearts };

  // From the file
  int story_no = -1;
  std::string title;
  int level = 0;  // the player's, from which it is shown
  int storyType = -1;
  std::string thumbnail;
  std::string icon;
  std::string image;
  std::array<QuestGoal, 2> goals;
  int rewardType = -1;
  int rewardValue = -1;
  std::string rewardNpcName;
  int rewardNpc = -1;
  std::string rewardMent;

  // Shared with the server
  int slot = 0;
  int chain = -1;   // which file of an extra or event chain; 0 in the story's slots
  int number = -1;  // its place in the chain, from 1
  bool isRead = false;
  int serverRewardType = -1;
  int serverRewardValue = -1;
  bool isRewarded = false;
  int cashUsed = 0;

  /// The ten numbers that the server keeps.
  std::array<int, 10> forServer() const;
};

/// What people say around a quest.
struct QuestMentData {
  struct Line {
    std::string npc;
    std::string name;
    std::string ment;
  };
  int story_no = -1;
  std::array<Line, 4> talk;
  std::string before;
  std::string after;
};
