#pragma once

#include <array>
#include <optional>
#include <vector>

#include "src/data/quests/QuestChain.h"
#include "src/data/quests/QuestData.h"
#include "src/data/quests/QuestSlots.h"

/// All quests that the player has at the same time, one in each slot. quest_update() changes their states. The
/// windows and pop-ups of quests also do so, with setState(). The server stores all quests and answers each change.
/// The rest of the game reports what the player does:
///
///   QuestBook::getInstance()->Change_Quest_Value(QuestKind::licenceLearnt, license, 1);
///
/// The HUD reads the quests here in every frame. To open a window, this class calls QuestScreens.
class QuestBook {
 public:
  enum State {
    empty = 0,
    mustLoad = 1,              // the quest's files have to be read
    waitingToAppear = 7,       // the player can't see the quest yet, for example because his level is too low
    showingTalk = 8,           // the guide is talking
    mustOpenWindow = 9,        // the quest's window has to open without a tap
    showingTutorialPage = 10,  // the quest's page of the tutorial is open
    mustContinue = 20,         // a window was closed or progress was stored, so the quest continues
    inProgress = 30,           // the player can reach the goals or, after the tutorial, collect the reward
    mustShowPraise = 40,       // the guide has to praise the player
    mustShowReward = 50,       // all goals are reached, and the reward has to be shown
    showingReward = 60,
    waitingForLevel = 80,    // the last quest of the tutorial needs a higher level
    waitingForServer = 100,  // the server hasn't answered the last change yet
    inDoubt = 110,           // a reply was lost, so the game doesn't know whether a payment or reward counts
    ended = 200,             // the last quest of the chain is over, and no other chain has begun
  };

  static QuestBook* getInstance();

  // QuestBook.cpp: the states
  /// Called in every frame. Once or twice a second, begins new quests and changes the states of the others.
  void quest_update(float seconds);
  /// Makes the next call of quest_update() do its work at once.
  void Change_Quest_Now();
  State state(int slot) const;
  void setState(int slot, State state);
  /// Whether the quest has a button at the edge of the screen. The player can only make progress in such quests.
  bool isShown(int slot) const;
  /// Called when the player has accepted the quest.
  void Change_Quest_Read(int slot);
  /// Called when the player has taken the quest's reward.
  void Change_Quest_Complete(int slot);
  // These functions return null for an empty slot.
  const QuestData* get_cur_quest(int slot) const;
  const QuestMentData* questTexts(int slot) const;
  const EpisodeData* episode(int slot) const;
  /// Whether every goal is reached.
  bool IsQuestOK(int slot) const;
  /// Whether the slot has a quest with a goal that isn't reached yet.
  bool IsQuest(int slot) const;
  /// Whether a quest in any slot has a goal of this kind (QuestKind).
  bool IsLiveQuestKind(int kind) const;
  /// Forgets all quests, because the player signs out.
  void IntQuestMan();

  // QuestBookServer.cpp: what is sent to the server, and its replies
  static void request_quest_data();
  /// Fills the slots with the quests that the server has stored, and lets quest_update() begin. If the server has
  /// none, the tutorial begins. Later calls only replace quests in the states `mustShowReward` and `inDoubt`, because
  /// the server may have given their rewards already.
  void StartQuest(const std::vector<QuestData>& storedQuests);
  /// `stored`: the server has stored the progress. `finished`: it has given the reward. `chainEnded`: no other quest
  /// follows. `eventReplaced`: the event is over, and another one has begun.
  enum class UpdateResult { stored, finished, chainEnded, eventReplaced };
  /// Continues the quest in this slot, begins the next one, or ends the chain.
  void Response_OK(int slot, UpdateResult result);
  /// Whether the game waits for the server to confirm a payment or a reward. Until then, it ignores replies to
  /// earlier requests, because they don't contain the payment or the reward.
  bool isPaymentOrRewardPending(int slot) const;
  /// Called when the server hasn't stored a change. The quest returns to its earlier state and tries again later.
  void revertUpdate(int slot);
  /// Called when the reply to a payment or a reward was lost. The game sends nothing about this quest until the
  /// server has said how far the quest is. Otherwise, the game could send old progress, which would undo a payment.
  void markInDoubt(int slot);
  /// Calls revertUpdate() for the quests that were sent in one request, except those that its reply has confirmed.
  void revertUpdates();

  // QuestBookChains.cpp
  /// Lets new chains of quests begin in the slots whose chains have ended. Each new level does this automatically.
  void ReActiveExtraQuest();

  // QuestBookProgress.cpp
  /// Reports that the player has done something. `kind` is a QuestKind. `target` says with what he has done it, such
  /// as the number of a licence, and `amount` how often.
  void Change_Quest_Value(int kind, int target, int amount);
  /// Whether all quests that the player has accepted are loaded. Until then, Change_Quest_Value() would miss some.
  bool canReceiveReports() const;
  /// Whether the server has stored all progress that was reported.
  bool isProgressStored() const;
  /// Counts what the player already has for the quest's goals, for example licences that he learnt earlier. If that
  /// brings a goal nearer, sends the progress to the server and returns true.
  bool ReComputeQuest(int slot);
  /// Finishes goal 1 or 2 for cash. Returns false if there is nothing to finish.
  bool Update_Quest_Cash(int slot, int goal);

  // QuestBookTutorial.cpp: the tutorial shows a new player where to go next, and locks everything else
  /// How far the player is on the current screen, from 0 to 3. The tutorial's arrow shows the next step.
  int arrowStep() const { return arrowStep_; }
  void setArrowStep(int step) { arrowStep_ = step; }
  /// Sets arrowStep() for the furniture shop. `hasArrived`: whether the player has already opened the furniture shop.
  void CodiArrowInfo(int slot, bool hasArrived);
  /// Whether the tutorial is running, or the player's quests haven't arrived yet.
  bool IsTutorialQuest() const;
  /// Whether the main slot has a quest of the tutorial. This stays true after the tutorial if no other quest follows.
  bool IsOnTutorial() const;
  /// Like IsOnTutorial(), but always false after the tutorial.
  bool isTutorialRunning() const { return IsOnTutorial() && mainSlot().state != ended; }
  /// Whether the quest in this slot belongs to the tutorial.
  bool isTutorialSlot(int slot) const { return slot == questSlots::main && IsOnTutorial(); }
  /// Whether the player has finished the quest `number` of the main slot, or has accepted the quest `acceptedNumber`.
  bool IsQuestActive(int number, int acceptedNumber) const;
  /// Whether the server doesn't know the current quest of the tutorial yet. Until it does, everything is locked.
  bool isTutorialQuestPending() const { return areMenusLocked() && mainSlot().isUnknownToServer; }
  /// Whether the tutorial locks a button of the main menu. `menu` is the button's number. If several buttons have the
  /// same number, `variant` distinguishes them: for licences, 0 is beauty care and 1 body care.
  bool HoldSubMenuForTutorial(int menu, int variant) const;
  /// Whether the tutorial locks the scrolling of lists, because the quest with this number isn't finished yet.
  bool HoldScrollForQuest(int questNumber, int unused = 0) const;
  /// Whether the tutorial locks the tabs of a screen, because the quest with this number isn't finished yet.
  bool HoldTabForQuest(int questNumber) const { return HoldScrollForQuest(questNumber); }
  /// Whether the tutorial locks a button of a screen. QuestBookTutorial.cpp names both numbers.
  bool HoldMenuInBtnForQuest(int screen, int button) const;

 private:
  static constexpr int lastTutorialQuest = 5;
  static constexpr int tutorialEndLevel = 3;  // the level that the last quest of the tutorial needs

  struct Slot {
    int number = 0;
    State state = empty;
    std::optional<QuestData> quest;
    QuestMentData texts;
    EpisodeData episode;
    QuestChain chainData;  // what the table files say about its chain
    bool isUnknownToServer = false;
    bool hasAppeared = false;
    double retryAt = 0;     // the slot waits until this time (gameClock::now())
    double retryDelay = 0;  // how many seconds it waits; more after each failure, 0 after a success

    // Used until the server has answered
    State stateBeforeSending = empty;
    bool isSentWithOthers = false;  // one request has sent the progress of several quests
    bool isStoredByServer = true;
    int paidGoal = 0;  // 1 or 2 while the player pays for that goal
    int paidCash = 0;  // the price of that goal
    int progressBeforePaying = 0;
  };

  QuestBook();

  /// Returns null if there is no slot with this number.
  Slot* findSlot(int slot);
  const Slot* findSlot(int slot) const;
  const Slot& mainSlot() const { return slots_[questSlots::main - 1]; }

  // The states
  void updateSlot(Slot& slot);
  void loadQuest(Slot& slot);
  void showIfLevelReached(Slot& slot);
  static bool isLevelReached(const Slot& slot);
  void continueQuest(Slot& slot);
  static void retryLater(Slot& slot);
  static void endChain(Slot& slot);
  static void clearSlot(Slot& slot);

  // The server
  void sendProgress(Slot& slot);
  /// Sets the state `waitingForServer`. The slot leaves it when the reply calls Response_OK() or revertUpdate().
  static void markWaitingForReply(Slot& slot);
  void onProgressStored(Slot& slot);
  void takePayment(Slot& slot);
  void beginNextQuest(Slot& slot);

  // The tutorial
  bool areMenusLocked() const;

  // Chains
  /// Begins a quest in the first empty slot that can get one.
  void make_next_quest();
  void beginQuest(Slot& slot, int chain, int number);
  int chainLength(Slot& slot);
  // These functions return the number of the chain that can begin now, or 0 if there is none.
  int nextExtraChain() const;
  static int currentEventChain();
  /// Returns `chainEnded` or `eventReplaced` if the event of this quest is over. Returns nullopt if it isn't. Also
  /// corrects the quest's chain, if the server has sent a placeholder instead of the event's period.
  static std::optional<UpdateResult> checkEvent(QuestData& quest);

  std::array<Slot, questSlots::count> slots_;
  bool isStarted_ = false;
  bool isSearchingChains_ = true;  // false when no chain can begin until the player's next level
  int searchedLevel_ = 0;          // the player's level at the last search
  float updateInterval_ = 1;       // seconds from one update to the next
  float secondsSinceUpdate_ = 0;
  int arrowStep_ = 0;
};
