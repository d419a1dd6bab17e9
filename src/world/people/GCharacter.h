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
#include "src/world/people/People.h"
#include "src/world/people/PersonBalloons.h"
#include "src/world/people/Services.h"
#include "src/world/people/Speech.h"

class NpcAI;
struct LicenseData;

/// A person in the shop or on the street. Most of the data is public, because the person's mind (NpcAI) and
/// GCharacterManager read and write it. Two numbers decide how the person behaves:
///
/// The step (m_AIState) is what the person's mind does now. Each class of minds has its own numbers for steps.
/// ProcessAI() runs a step again and again until the step calls a function that names the following one, such as
/// continueWith(), wait() or walkTo(). Most steps do so the first time.
///
/// The work (m_curAIWork) tells everybody else what the person is doing. Balloons, taps and reservations depend on
/// it. It stays the same for many steps, until one of them names another work at its end. In this example, a customer
/// walks to a seat, and sits down when the walk has ended:
///
///   guest.walkToSeat(guest.m_target, sitDownForService, AI_SERV_MOVE);
///
/// Other people can interrupt a person by calling continueWith() (see GCharacterMessages.cpp).
class GCharacter : public GameObject {
 public:
  GCharacter(int slot, int sex, int peopleType, int job);
  ~GCharacter() override;

  static constexpr int nobody = -1;  // instead of a person's slot or id
  static constexpr int none = -1;    // instead of other numbers

  // Identity
  const int m_chaIndex;    // slot in GCharacterManager
  const int m_sex;         // a people::Sex
  const int m_peopleType;  // a people::Type
  const int m_workType;    // a people::Job if this is a clerk
  int m_clerkId = nobody;
  int m_npcId = nobody;  // id in the table of clerks for hire; `nobody` for the shop master
  const Ptr<CzupCharacter> m_zupCharacter;
  /// The item numbers of the person's own hair and top. The doll wears them again after a service.
  int m_hairPart = 0, m_topPart = 0;

  // Position and movement
  IntPoint m_currTile, m_nextTile;
  Point m_mapPos;  // where the doll is; some animations show it slightly beside this position
  /// Where the doll has to be so that its feet are in the middle of the tile.
  static constexpr Point dollPosition(IntPoint tile) { return grid::positionOnMap(tile) + Point{-25, -8}; }
  /// `standing`: the person stays in the same place, perhaps on a seat. `readyForNextStep`: the wait or the walk has
  /// ended, so the next step can begin. `retryingSearch`: the search for a path has failed, and is tried again.
  enum Movement { standing, walkRequested, walking, readyForNextStep, retryingSearch };
  Movement m_state = standing;
  bool isOnTheWay() const { return m_state == walkRequested || m_state == walking || m_state == retryingSearch; }
  IntPoint m_target;                 // the tile to which the person walks
  std::vector<IntPoint> m_pathList;  // in reverse order: the next tile is the last element
  grid::WalkDirection m_direction = grid::WalkDirection::none;
  int m_walkStyle = 0;  // what the person carries: a people::Item, or 0
  int m_pathRetry = 0;  // how often the person has failed to begin the walk
  /// For people who run: changes each time they move. Whenever it becomes true, the animation shows an extra frame.
  bool m_showsExtraFrame = false;

  // Current activity
  const std::unique_ptr<NpcAI> m_ai;
  /// The step that the mind runs now, or 0 while the person waits or walks.
  int step() const { return m_AIState; }
  int nextStep() const { return m_nextAIState; }
  people::Work work() const { return m_curAIWork; }
  int64_t m_delayTime = 0;  // end of the wait in milliseconds of shopClock; 0 if others will end it
  int64_t m_restTime = 0;   // milliseconds that were left when a wait was interrupted

  // For customers
  const LicenseData* m_license = nullptr;  // the service that the customer wants
  /// Why the customer wants that service: a clerk is working with this licence, or the player at least owns it.
  /// `noLicence`: there is neither, so the customer wants nothing.
  enum LicenseOrigin { offeredByClerk = 0, ownedByPlayer = 1, noLicence = 2 };
  int m_licenseOrigin = offeredByClerk;
  int m_waitService = people::noStep;      // the current people::Step; for clerks it is the customer's
  int m_wantListService = people::noStep;  // the step for which the customer is in a queue
  static constexpr int noFurniture = 500;  // instead of a furniture::Kind
  int m_curTargetKind = noFurniture;       // kind of furniture on which the customer sits
  int m_nextTargetKind = noFurniture;      // kind of furniture for the next step
  int m_clerkNotice = 0;                   // the last people::Notice from the clerk
  int m_demandKind = 0;                    // the people::Item that a customer wants, or that the shop master brings
  int m_alertVariant = 0;                  // which of two accidents happens to the customer and the clerk: 0 or 1
  bool m_adviceGiven = false;              // a customer or passer-by has asked for advice, and won't ask again
  int m_adviceResult = 0;                  // a people::Advice, or 0

  // For clerks
  int m_occupied_char_id = nobody;          // the customer for whom the clerk is reserved
  int m_can_serv_id = 0;                    // the licence that the clerk works with
  int m_licenseSex = none;                  // the people::Sex of the customers for whom that licence is
  int m_licenseKind = none;                 // the kind of that licence, such as people::cut or people::perm
  std::optional<IntPoint> m_pendingTarget;  // where the player has sent the shop master
  std::string m_NickName;
  std::string m_displayName;  // the text above the clerk's head
  int m_displayWidth = 0;     // number of letters; wide ones count twice

  // For passers-by
  int m_routeFrom = 0, m_routeTo = 0;  // ends of the street, 1 to 4

  // Above the person's head
  Weak<Ref> m_stateBalloon;
  Weak<Ref> m_nameBalloon;
  void showBalloon(const PersonBalloons::Balloon& balloon);
  void removeBalloon();
  /// Like showBalloon(), but also cancels an answer that the person was going to give somebody. Otherwise the answer
  /// would soon replace the balloon.
  void showBalloonInsteadOfReply(const PersonBalloons::Balloon& balloon);
  Speech speech{*this};

  // GCharacter.cpp: these end a step. `next` is the step that follows: at once, after a wait, or after a walk. The
  // work only changes if it is given
  void continueWith(int next, std::optional<people::Work> work = {});
  void wait(int64_t milliseconds, int next, std::optional<people::Work> work = {});
  /// Waits until somebody else calls continueWith().
  void waitIndefinitely(int next, std::optional<people::Work> work = {});
  void walkTo(IntPoint tile, int next, std::optional<people::Work> work = {});
  /// Walks to a seat. The doll stops in front of it, so that sitDown() can show how the person hops onto the seat.
  void walkToSeat(IntPoint tile, int next, std::optional<people::Work> work = {});
  bool endsOnSeat() const { return endsOnSeat_; }
  bool isHopping() const { return hopStepsLeft_ > 0; }
  void teleportTo(IntPoint tile);
  /// Removes the person from the map, including the balloon and the name above the head.
  void leaveMap();
  /// Lets the person think and move. `seconds` is the time since the last frame.
  void updateAniFrame(float seconds);

  // The same file: poses. If a pose has several variants, a random one is shown unless `variant` is given
  static constexpr int anyVariant = -1;
  void showPose(const Pose& pose, bool isMirrored = false, int variant = anyVariant);
  void showRandomlyMirrored(const Pose& pose);
  /// Shows a pose on the seat where the person is.
  void showSeatedPose(const Pose& pose, int variant = anyVariant);
  /// Like showSeatedPose(), for a person who has just arrived: shows a hop onto the seat first.
  void sitDown(const Pose& pose);
  /// Shows a clerk's pose at the furniture that the customer uses.
  void showWorkPose(const Pose& pose, int furniture, int variant = anyVariant);
  /// Whether a pose that is played only once has ended.
  bool isPoseOver() const { return m_zupCharacter->isAnimationFinished(); }
  /// Moves the doll to the person's position. Some animations are shown slightly beside it, for example on a chair.
  void ChangeAniPos();

  /// Lets the person stand still for a random time. Then the next step begins.
  void setM_AIStartTime();
  /// Sets the clerk's name. Only its first ten letters are shown.
  void setM_NickName(const std::string& name);
  /// For developers: the next name balloon shows the state of the mind in place of the name.
  void MakeNameWithAIstate();

  // GCharacterService.cpp: the order of the steps of a service, and the tiles for them
  /// Returns the kind of furniture for the current step, or `noFurniture`.
  int SetTargetFurniture() const;
  /// Sets the step for which the customer waits: the next one of the service.
  void make_next_serv_AI();
  /// Lets the customer begin with a later step if there is no free furniture for the first one.
  void make_direct_serv_AI();
  /// Whether a clerk with that kind of licence can serve the customer. For a shampoo and for drying, the licence
  /// doesn't matter.
  bool Is_waitService(int kind) const;
  /// The next tile in the direction in which the person looks. nullopt if that isn't one of the four diagonal
  /// directions.
  std::optional<IntPoint> Get_My_Front() const;
  /// The tile where the clerk works at the furniture for the customer's next step.
  std::optional<IntPoint> Get_Service_Side() const;
  /// The tile where the clerk works at the furniture on which the customer is now.
  std::optional<IntPoint> Get_Cur_Service_front() const;

  // GCharacterClerk.cpp: a clerk's work, and whether the clerk is available
  bool isClerk() const { return m_peopleType == people::clerk; }
  bool isShopMaster() const { return isClerk() && m_workType == people::shopMasterJob; }
  /// Gives the clerk work with that licence for so many customers. If `licence` or `customers` is 0, the clerk has no
  /// work.
  void setM_can_serv_id(int licence, int customers);
  /// The licence that the clerk works with, or null.
  const LicenseData* make_License() const;
  /// Whether the clerk is working with a licence at the moment.
  bool Is_Clerk_License() const;
  /// Whether the clerk has finished work whose experience the player hasn't collected yet. The clerk may not be able
  /// to show it at the moment.
  bool Is_Clerk_Collecting() const;
  /// Whether the player can tap the clerk to read about the current work.
  bool Is_Clerk_Working() const;
  /// The id of the current work, or `none`.
  int Get_Live_Clerk_WorkID() const;
  /// Whether the clerk's licence is for customers of that sex.
  bool Is_CanLicense(int sex) const;
  /// Whether the clerk still has customers to serve.
  bool hasWork() const;
  bool isFree() const { return m_occupied_char_id == nobody; }
  /// Whether the clerk is asking the player for work.
  bool isWaitingForWork() const { return m_curAIWork == people::AI_NEED_WORK; }
  /// Whether the clerk is showing the experience for finished work, so that the player can tap it.
  bool showsExperience() const;
  /// Whether the clerk could leave the shop now, if the contract has ended.
  bool canLeave() const;
  /// Whether the clerk is reserved for this customer's service. Bringing coffee doesn't count.
  bool isServing(int customer) const;
  /// Whether the clerk has work, and time for another customer.
  bool canBeReserved() const;
  /// Whether the clerk has time to wash or dry a customer's hair. Clerks without work can do this, too.
  bool canHelpOut() const;
  /// Whether the clerk can do that job. The shop master can do every job that is part of the current work.
  bool canDoJob(int job) const;
  /// Whether this is the shop master and has time to bring something to a customer.
  bool canBringItem() const;
  /// Reserves the clerk for a customer, given as a slot.
  void reserveFor(int customer);
  /// Ends the clerk's reservation for a customer. The work that the player has given to the clerk doesn't change.
  void ClearWork();

  // GCharacterMessages.cpp: messages between customers and clerks. False means that the message had no effect
  /// Sends the clerk to a tile.
  bool GuestToClerk_Move(std::optional<IntPoint> tile, people::Work work, int step);
  /// Lets the clerk begin that step of the service.
  void GuestToClerk_ServiceOrder(int step);
  /// Tells the customer that the clerk has come, is ready or has finished.
  void ClerkToGuest_NextOrder(people::Notice notice);
  /// Lets the shop master bring an item to a customer.
  bool GuestToClerk_ItemCall(std::optional<IntPoint> tile, int customer, int item);
  /// Gives the customer the item.
  bool ClerkToGuest_GiveItem();
  /// Tells the clerk that an accident has happened, that nobody has helped, or that the service goes on.
  void Set_Clerk_AlertState(people::Alert alert, int variant);

  // The same file: changes that come from the player, from pop-ups, or from the progress of the work
  /// Lets a waiting customer try again to begin the next step of the service.
  bool ChangeState_SERVICE_START();
  /// The player has tapped this passer-by, who wants advice.
  void ChangeState_MOVE_IN_ADVICE();
  /// The player has tapped this customer, who wants advice.
  void ChangeState_ADVICE_WAIT();
  /// The player has given advice. `result` is a people::Advice, or 0 if the player has given none.
  bool ChangeState_ADVICE_DONE(int result);
  /// The clerk has finished work, and now shows the experience that the player can collect.
  bool ChangeState_COLLECT_WAIT(int experience);
  /// The player has tapped that experience.
  bool ChangeState_COLLECT_REQUEST();
  /// The experience is no longer shown, usually because the player has got it.
  bool ChangeState_COLLECT_CLEAR();

  // GCharacterLooks.cpp
  /// Dresses a new person. GCharacterLooks.cpp has the numbers of the outfits. The face and the hair are random.
  void setCharClothType(int outfit);
  static constexpr int noticeCarrierOutfit = 300;  // for people::noticeNpc, who carries a notice about an event
  /// Dresses the customer for the current step, for example in a towel.
  void dressForService();
  /// Puts the customer's own clothes back on.
  void wearOwnClothes();
  /// Shows the result of the current step, for example the new hair.
  void showResult();
  /// Shows or removes the sparks around a customer whose step has ended.
  void setEnableFinishAni(bool isShown);
  /// Shows an effect around the customer on the way home. Only some services have one.
  void createFinishEffectBodyCare();

  // GameObject
  Type getObjectType() const override { return person; }
  IntPoint getTilePos() const override { return m_currTile; }
  Sprite* getIso_Sprite() const override { return m_zupCharacter; }

 private:
  void setNextStep(Movement movement, int next, std::optional<people::Work> work);

  // For hops onto a seat and down from it. Here, a step is one frame of the animation
  static constexpr int hopSteps = 6;
  void startHop(Point start);
  void updateHop();
  bool isMirroredOnSeat(const Pose& pose) const;
  bool endsOnSeat_ = false, isSeated_ = false;
  int hopStepsLeft_ = 0;
  int landingStepsLeft_ = 0;  // after the hop onto a seat, the doll is a little shorter for some steps
  Point hopStart_;
  std::optional<Pose> landingPose_;  // the pose for the second half of the hop
  int m_AIState = 1;                 // each mind begins with its own step 1
  int m_nextAIState = 0;
  people::Work m_curAIWork = people::AI_WAIT;
  bool hasBodyCareEffect_ = false;  // createFinishEffectBodyCare() has already shown the effect
};
