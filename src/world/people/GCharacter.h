#pragma once

#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "src/app/IntPoint.h"
#include "src/world/GameObject.h"
#include "src/world/dolls/CzupCharacter.h"
#include "src/world/grid/Grid.h"
#include "src/world/people/OverHeads.h"
#include "src/world/people/People.h"
#include "src/world/people/Services.h"
#include "src/world/people/Speech.h"

class NpcAI;
struct LicenseData;

/// A person in the shop or on the street. What he knows is open: his mind (NpcAI) and the manager read and write it.
/// Only two states are his own:
///
/// The step (m_AIState) is what his mind is at, by its own numbers. ProcessAI runs it once, and it ends with
/// complete(), wait(), waitForOthers() or walkTo(), which name the step that follows.
///
/// The work (m_curAIWork) is what the others see him at; balloons, taps and reservations go by it. It lasts over many
/// steps, until one names another at its end:
///
///   guest.walkTo(guest.m_target, takePlace, AI_SERV_MOVE);
///
/// Others interrupt him with complete(): what people tell one another is in GCharacterMessages.cpp. Whether a clerk
/// can be had for something is asked in GCharacterClerk.cpp, where work is also given to him.
class GCharacter : public GameObject {
 public:
  GCharacter(int index, int sex, int peopleType, int job);
  ~GCharacter() override;

  static constexpr int nobody = -1;

  // Who he is
  const int m_chaIndex;  // his slot in the manager
  const int m_sex;
  const int m_peopleType;
  const int m_workType;  // a clerk's people::Job
  int m_clerkId = nobody;
  int m_npcId = nobody;  // his row in the table of clerks for hire; nobody is the player
  const Ptr<CzupCharacter> m_zupCharacter;
  int m_hairPart = 0, m_topPart = 0;  // his own, which come back after a service

  // Where he is
  IntPoint m_currTile, m_nextTile;
  Point m_mapPos;
  /// With his feet on the middle of that tile.
  static constexpr Point placeOn(IntPoint tile) { return grid::placeOf(tile) + Point{-25, -8}; }
  enum Moving { standing, walkAsked, walking, done, searching };
  Moving m_state = standing;
  bool isOnHisWay() const { return m_state == walkAsked || m_state == walking || m_state == searching; }
  IntPoint m_target;
  std::vector<IntPoint> m_pathList;  // the next tile last
  grid::Walk m_direction = grid::Walk::none;
  int m_walkStyle = 0;  // what he carries
  int m_pathRetry = 0;
  bool m_isMidStride = false;

  // What he does
  const std::unique_ptr<NpcAI> m_ai;
  /// 0 while he waits or walks.
  int step() const { return m_AIState; }
  int nextStep() const { return m_nextAIState; }
  people::Work work() const { return m_curAIWork; }
  int64_t m_delayTime = 0;  // when a wait ends, in milliseconds; 0 waits for others
  int64_t m_restTime = 0;   // of a wait that was interrupted

  // A customer
  const LicenseData* m_license = nullptr;  // what he wants
  enum LicenseOrigin { fromClerk = 0, fromPlayer = 1, fromNobody = 2 };
  int m_licenseOrigin = fromClerk;
  int m_waitService = people::noStep;      // a people::Step; a clerk's is his customer's
  int m_wantListService = people::noStep;  // the step that he queues for
  static constexpr int noFurniture = 500;
  int m_curTargetKind = noFurniture;   // what he sits on
  int m_nextTargetKind = noFurniture;  // and where his next step is done
  int m_clerkNotice = 0;               // the last people::Notice of his clerk
  int m_demandKind = 0;                // the people::Item that he asks for; a shop clerk's is what he fetches
  int m_alertVariant = 0;              // of two kinds of accident; his clerk's is the same
  bool m_adviceGiven = false;          // once is enough
  int m_adviceResult = 0;              // a people::Advice

  // A clerk
  int m_occupied_char_id = nobody;  // whom he is reserved for
  int m_can_serv_id = 0;            // the licence he works with
  int m_licenseSex = nobody;
  int m_licenseKind = nobody;
  std::optional<IntPoint> m_pendingTarget;  // where the player wants him
  std::string m_NickName;
  std::string m_displayName;  // what is written over his head
  int m_displayWidth = 0;     // wide letters count two

  // Who passes by
  int m_routeFrom = 0, m_routeTo = 0;  // ends of the street, 1 to 4

  // Over his head
  Weak<Ref> m_stateBalloon;
  Weak<Ref> m_nameBalloon;
  void showBalloon(const OverHeads::Balloon& balloon);
  void removeBalloon();
  /// Instead of what he was going to answer.
  void showBalloonNow(const OverHeads::Balloon& balloon);
  Speech speech{*this};

  // GCharacter.cpp: how a step goes on, and at which work; without one he stays at his
  void complete(int next, std::optional<people::Work> work = {});
  void wait(int64_t milliseconds, int next, std::optional<people::Work> work = {});
  void waitForOthers(int next, std::optional<people::Work> work = {});
  void walkTo(IntPoint tile, int next, std::optional<people::Work> work = {});
  /// To where he will sit down: he doesn't walk through the seat, but hops onto it from the tile before.
  void walkToSeat(IntPoint tile, int next, std::optional<people::Work> work = {});
  bool endsOnSeat() const { return endsOnSeat_; }
  bool isHopping() const { return hopStepsLeft_ > 0; }
  /// Puts him onto a tile at once.
  void standOn(IntPoint tile);
  /// Takes him off the map, with all that hangs over his head.
  void leaveMap();
  /// Lets him think and move as time passes.
  void updateAniFrame(float seconds);

  // The same file: poses. Of several variants one by chance, unless it is named.
  static constexpr int any = -1;
  void take(const Pose& pose, bool isMirrored = false, int variant = any);
  void takeEitherWay(const Pose& pose);
  /// On what he sits on.
  void takeSeated(const Pose& pose, int variant = any);
  /// The same for who has just come there: he is seen sitting down.
  void sitDown(const Pose& pose);
  /// Beside what his customer uses.
  void takeAtWork(const Pose& pose, int furniture, int variant = any);
  /// Whether one that is played once has come to its end.
  bool isPoseOver() const { return m_zupCharacter->isAnimationFinished(); }
  /// The doll at his place, beside it where the animation says so.
  void ChangeAniPos();

  void setM_AIStartTime();
  void setM_NickName(const std::string& name);
  /// For developers: what his mind is at.
  void MakeNameWithAIstate();

  // GCharacterService.cpp: what follows what
  int SetTargetFurniture() const;
  /// On to the next step of his licence, for which he waits from now on.
  void make_next_serv_AI();
  /// Lets him begin with a later step while the first one's furniture is taken.
  void make_direct_serv_AI();
  bool Is_waitService(int kind) const;
  std::optional<IntPoint> Get_My_Front() const;
  std::optional<IntPoint> Get_Service_Side() const;
  std::optional<IntPoint> Get_Cur_Service_front() const;

  // GCharacterClerk.cpp: his work, and whom he can take
  bool isClerk() const { return m_peopleType == people::clerk; }
  /// Who brings coffee. The player's own one can have work besides.
  bool isShopClerk() const { return isClerk() && m_workType == people::shopClerk; }
  void setM_can_serv_id(int licence, int customers);
  const LicenseData* make_License() const;
  bool Is_Clerk_License() const;
  bool Is_Clerk_Collecting() const;
  /// Whether there is something to tell about his work when he is tapped.
  bool Is_Clerk_Working() const;
  int Get_Live_Clerk_WorkID() const;
  bool Is_CanLicense(int sex) const;
  /// For more customers.
  bool hasWork() const;
  bool isFree() const { return m_occupied_char_id == nobody; }
  /// Whether he asks the player for some.
  bool needsWork() const { return m_curAIWork == people::AI_NEED_WORK; }
  /// Whether he stands there with the experience of finished work, for the player to collect.
  bool showsExperience() const;
  /// Whether nobody needs him any more when his hire is over.
  bool canLeave() const;
  /// Whether he is reserved for the customer's service. Who only brings him something isn't.
  bool serves(int customer) const;
  /// Whether a customer can have him; for washing and drying also one who has nothing else to do.
  bool canBeReserved() const;
  bool canHelpOut() const;
  /// Whether he has learnt that job; a master can do whatever he has work for.
  bool canDo(int job) const;
  /// Whether he can bring somebody something now.
  bool canFetch() const;
  void reserveFor(int customer);
  void ClearWork();

  // GCharacterMessages.cpp: what they tell one another. False when it doesn't suit what they are doing.
  bool GuestToClerk_Move(std::optional<IntPoint> tile, people::Work work, int step);
  void GuestToClerk_ServiceOrder(int step);
  void ClerkToGuest_NextOrder(people::Notice notice);
  bool GuestToClerk_ItemCall(std::optional<IntPoint> tile, int customer, int item);
  bool ClerkToGuest_GiveItem();
  void Set_Clerk_AlertState(people::Alert alert, int variant);

  // The same file: what the player, his popups and the work's clock change
  bool ChangeState_SERVICE_START();
  void ChangeState_MOVE_IN_ADVICE();
  void ChangeState_ADVICE_WAIT();
  bool ChangeState_ADVICE_DONE(int result);
  bool ChangeState_COLLECT_WAIT(int experience);
  bool ChangeState_COLLECT_REQUEST();
  bool ChangeState_COLLECT_CLEAR();

  // GCharacterLooks.cpp
  /// Somebody new, with a face and hair by chance and the clothes of that code.
  void setCharClothType(int code);
  /// As his step needs it: a towel on, the top off.
  void dressForService();
  /// In what he came in.
  void dressAgain();
  /// What can be seen of the step from now on.
  void showResult();
  void setEnableFinishAni(bool shown);
  /// What stays around him on his way home, for steps that have it.
  void createFinishEffectBodyCare();

  // GameObject
  Type getObjectType() const override { return person; }
  IntPoint getTilePos() const override { return m_currTile; }
  Sprite* getIso_Sprite() const override { return m_zupCharacter; }

 private:
  void goOn(Moving how, int next, std::optional<people::Work> work);

  // He hops onto a seat, and down from it.
  static constexpr int hopSteps = 6;
  void hopFrom(Point place);
  void hopOn();
  bool isMirroredOnSeat(const Pose& pose) const;
  bool endsOnSeat_ = false, isSeated_ = false;
  int hopStepsLeft_ = 0, pressedSteps_ = 0;
  Point hoppedFrom_;
  std::optional<Pose> nextSeat_;  // how he will sit once he is up
  int m_AIState = 1;
  int m_nextAIState = 0;
  people::Work m_curAIWork = people::AI_WAIT;
  bool hasBodyCareEffect_ = false;
};
