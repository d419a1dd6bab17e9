#pragma once

#include <array>
#include <optional>
#include <vector>

#include "src/data/quests/QuestChain.h"
#include "src/data/quests/QuestData.h"
#include "src/data/quests/QuestSlots.h"

/// Every quest the player has at once, one a slot. Each slot goes its way through the states below: quest_update
/// takes the steps that need nobody, the windows and popups write the others with setState, and the server, which
/// keeps everything, answers each change. The rest of the game reports what the player does:
///
///   QuestBook::getInstance()->Change_Quest_Value(QuestKind::licenceLearnt, license, 1);
///
/// What is seen of quests reads them here, each frame (QuestHud); what has to be opened is asked of QuestScreens.
class QuestBook {
 public:
  enum State {
    empty = 0,
    toLoad = 1,            // its files are to be read
    ready = 7,             // to be shown, as soon as the player may see it
    inTutorial = 8,        // the guide is talking
    openWindow = 9,        // to be opened without being asked
    inWindow = 10,         // its page of the tutorial is open
    tutorialStep = 20,     // a window was closed, or progress stored: the quest goes on
    inProgress = 30,       // waits for what the player does
    openTutorial = 40,     // the guide is to praise him
    openReward = 50,       // all goals are reached
    inReward = 60,         // the reward is shown
    waitingForLevel = 80,  // the tutorial's last quest comes with a level
    waitingForServer = 100,
    inDoubt = 110,  // the server may have taken the price or given the reward, and is asked
    ended = 200,    // nothing follows
  };

  static QuestBook* getInstance();

  // QuestBook.cpp: the way through the states
  void quest_update(float seconds);
  /// Lets the next update act at once.
  void Change_Quest_Now();
  State state(int slot) const;
  void setState(int slot, State state);
  /// Whether it has a button at the edge of the screen, and what the player does counts.
  bool isShown(int slot) const;
  /// The player has accepted the quest, and taken its reward.
  void Change_Quest_Read(int slot);
  void Change_Quest_Complete(int slot);
  /// Null for an empty slot.
  const QuestData* get_cur_quest(int slot) const;
  const QuestMentData* ment(int slot) const;
  const EpisodeData* episode(int slot) const;
  /// Whether every goal is reached.
  bool IsQuestOK(int slot) const;
  /// Whether there is a quest with a goal to reach.
  bool IsQuest(int slot) const;
  bool IsLiveQuestKind(int kind) const;
  /// Forgets the player's quests, for whoever signs in next.
  void IntQuestMan();

  // QuestBookServer.cpp: what the server keeps and answers
  static void request_quest_data();
  /// Takes up the quests that it has kept, and begins. Without any the tutorial starts. Once they run, only those are
  /// taken up whose reward is due or which are in doubt: it may have been given.
  void StartQuest(const std::vector<QuestData>& kept);
  enum class Answer { stored, finished, over, newEvent };  // the last two are for chains that have changed
  void Response_OK(int slot, Answer answer);
  /// Whether a goal is being paid for, or the reward taken. Only that answer counts: what left before tells less.
  bool isBeingSettled(int slot) const;
  /// An update was refused: the slot goes back to where it was and tries again later.
  void putBack(int slot);
  /// The answer to a payment or a reward was lost. Nothing is told of the slot, which would undo what was paid for,
  /// until the server has said how it stands.
  void doubt(int slot);
  /// The same as putBack() for whatever was sent together and not answered.
  void putBackAll();

  // QuestBookChains.cpp
  /// Looks for new chains again. A new level leads to that by itself.
  void ReActiveExtraQuest();

  // QuestBookProgress.cpp
  /// The player did something (a QuestKind) with or to `target`, `amount` times.
  void Change_Quest_Value(int kind, int target, int amount);
  /// Whether every quest that the player had accepted is there by now. What is reported earlier counts for nobody.
  bool isListening() const;
  /// Whether the server has all that was reported.
  bool isStored() const;
  /// Whether a goal was reached before the quest came. The server is told.
  bool ReComputeQuest(int slot);
  /// Finishes goal 1 or 2 for cash; false when there is nothing to finish.
  bool Update_Quest_Cash(int slot, int goal);

  // QuestBookTutorial.cpp: a new player is shown where to go next, and the rest is locked
  /// Where he is inside a screen, 0 to 3.
  int arrowStep() const { return arrowStep_; }
  void setArrowStep(int step) { arrowStep_ = step; }
  /// The same for the furniture shop.
  void CodiArrowInfo(int slot, bool isThere);
  bool IsTutorialQuest() const;
  bool IsOnTutorial() const;
  /// Whether the tutorial has a quest for him.
  bool isGuiding() const { return IsOnTutorial() && mainSlot().state != ended; }
  /// Whether the slot holds it.
  bool isInTutorial(int slot) const { return slot == questSlots::main && IsOnTutorial(); }
  bool IsQuestActive(int number, int readNumber) const;
  /// It comes once the server knows of it. Until then everything is locked.
  bool isLessonOnItsWay() const { return locksMenus() && mainSlot().isFresh; }
  // Whether the tutorial locks something
  bool HoldSubMenuForTutorial(int type, int index) const;
  bool HoldScrollForQuest(int step, int ignored = 0) const;
  bool HoldTabForQuest(int step) const { return HoldScrollForQuest(step); }
  bool HoldMenuInBtnForQuest(int type, int index) const;

 private:
  static constexpr int lastTutorialQuest = 5;
  static constexpr int tutorialEndLevel = 3;  // without it the last quest of the tutorial doesn't come

  struct Slot {
    int number = 0;
    State state = empty;
    std::optional<QuestData> quest;
    QuestMentData ment;
    EpisodeData episode;
    QuestChain files;
    bool isFresh = false;  // the server doesn't know the quest yet
    bool isShown = false;
    double restsUntil = 0;
    double lastRest = 0;  // how many seconds that was; 0 once the server has agreed

    // While the server is asked
    State sentFrom = empty;
    bool isSentTogether = false;
    bool isStored = true;
    int paidGoal = 0;
    int price = 0;
    int progressBeforePaying = 0;
  };

  QuestBook();

  /// Null for a number that isn't a slot's.
  Slot* find(int slot);
  const Slot* find(int slot) const;
  const Slot& mainSlot() const { return slots_[questSlots::main - 1]; }

  // The way
  void step(Slot& slot);
  void load(Slot& slot);
  void show(Slot& slot);
  static bool isLevelReached(const Slot& slot);
  void goOn(Slot& slot);
  static void rest(Slot& slot);
  static void end(Slot& slot);
  static void clear(Slot& slot);

  // The server
  void send(Slot& slot);
  static void await(Slot& slot);
  void store(Slot& slot);
  void pay(Slot& slot);
  void finish(Slot& slot);

  // The tutorial
  bool locksMenus() const;

  // Chains
  void make_next_quest();
  void begin(Slot& slot, int chain, int number);
  int chainLength(Slot& slot);
  // Which chain comes next; 0 for none
  int nextExtraChain() const;
  static int eventChain();
  /// What has become of the event that the quest belongs to; nothing while it is the same.
  static std::optional<Answer> eventChange(QuestData& quest);

  std::array<Slot, questSlots::count> slots_;
  bool isStarted_ = false;
  bool isSearchingChains_ = true;
  int searchedLevel_ = 0;  // the player's, at the last search
  float interval_ = 1;
  float waited_ = 0;
  int arrowStep_ = 0;
};
