#pragma once

#include <array>
#include <vector>

#include "src/world/people/GCharacter.h"

/// Everybody in the shop and on the street. Here customers reserve clerks and queue for furniture, and clerks tell
/// their customers that they have arrived.
class GCharacterManager {
 public:
  static GCharacterManager* sharedManager() {
    static auto& manager = *new GCharacterManager;
    return &manager;
  }

  static constexpr int maxPeople = 300;
  static constexpr int nobody = GCharacter::nobody;

  // GCharacterManager.cpp: people and their slots
  /// Adds a person. GCharacterLooks.cpp has the numbers of the outfits; clerks don't need one. Returns null if there
  /// are too many people already.
  GCharacter* addChar(int peopleType, int sex, int outfit, int job);
  /// The person in that slot, or null.
  GCharacter* getM_character(int slot) const;
  /// Everybody, in the order in which they have come.
  const std::vector<Ptr<GCharacter>>& getM_charInstance() const { return people_; }
  /// Lets characterDelete() remove any person ("player") later, because the person's mind may still be running.
  void deletePlayer(int slot) { leavingSlots_.push_back(slot); }
  /// Removes the people for whom deletePlayer() was called.
  void characterDelete();
  void deleteAllPlayer();
  /// Lets everybody think and move. `seconds` is the time since the last frame.
  void updateAniFrame(float seconds);

  // The same file: looking for people
  /// Whether somebody is on the tile, or is walking to it.
  bool IsCharExist(IntPoint tile) const;
  GCharacter* clerkWithId(int clerkId) const;
  /// The clerk who is reserved for the customer, or null. Here and below, `customer` is a slot.
  GCharacter* clerkOf(int customer) const;
  /// Creates a copy of the person's doll, to be shown on a screen. Returns null if there is nobody in that slot.
  CzupCharacter* copyCharacterWithIndex(int slot) const;
  /// Shows the names of all clerks above their heads.
  void CreateClerkName();

  // GCharacterManagerClerks.cpp: the player's clerks
  /// Gives the clerk work with that licence for so many customers.
  void giveWork(int clerkId, int licence, int customers);
  /// Removes a clerk whose contract has ended. Returns false if the clerk is still busy, or if the player has to
  /// collect the experience for finished work first.
  bool WorkTimeOver(int clerkId);
  enum CollectMode { showExperience = 1, collectExperience = 2 };
  /// Shows that the clerk has experience that the player can collect, or collects it. `mode` is a CollectMode.
  bool Set_Clerk_Collect(int clerkId, int mode, int experience);
  /// Call this when the clerk no longer shows the experience, usually because the player has collected it.
  void Set_Clerk_Collect_Clear(int clerkId);
  /// The number of clerks who have work at the moment.
  int ClerkTotalHaveLicense() const;
  /// The number of clerks, not counting the shop master.
  int GetClerkCount() const;

  // The same file: available services
  /// What a customer has to wait for before a service can begin: nothing, a clerk, or a clerk and the furniture.
  enum Wait { noWait, untilClerkIsFree, untilClerkAndSeatAreFree };
  static constexpr std::array waitsShortestFirst{noWait, untilClerkIsFree, untilClerkAndSeatAreFree};
  /// The licence of any clerk who can serve the customer after that wait, or null.
  const LicenseData* licenceOfAvailableClerk(int sex, Wait wait) const;
  /// The licence of any clerk who has work for customers of that sex, or null.
  const LicenseData* getM_ClerkHaveLicense(int sex) const;
  /// Skips that many clerks who can serve the customer, then returns the licence of the next one, or null.
  const LicenseData* getM_ClerkHaveLicense_Number(int sex, Wait wait, int clerksToSkip) const;
  /// Whether the shop has a clerk with a licence for that sex, and the furniture for it.
  bool Can_Use_ClerkHaveLicenseAndFur(int sex) const;

  // The same file: reservations
  /// `noClerkHasLicence`: no clerk is working with the licence.
  enum Reservation { reserved = 0, noClerkHasLicence = 1, noClerkIsFree = 2 };
  /// Reserves a clerk who can do that step of the service for the customer.
  Reservation GetFreeClerk(int step, int licence, int customer);
  /// Cancels the reservation of the customer's clerk.
  void setUnusedFClerk(int customer);

  // GCharacterManagerMessages.cpp: messages between a customer and the clerk
  /// Moves the customer's clerk to the furniture for the next step immediately.
  void Call_Clerk_Position(GCharacter& customer);
  /// Lets the clerk walk to the customer (`work` is AI_MOVETO_GUEST), or to the furniture for the next step
  /// (AI_MOVETO_SITSIDE).
  bool Call_Clerk_Move(GCharacter& customer, people::Work work);
  /// Lets the clerk begin to serve the customer.
  bool Call_Clerk_Service(const GCharacter& customer);
  /// Tells the customer that the clerk has come, is ready or has finished.
  void Call_Guest_NextOrder(int customer, people::Notice notice);
  /// Tells the clerk about an accident.
  void Call_Clerk_AlertState(int customer, people::Alert alert, int variant);
  /// Ends the clerk's part of the service.
  void Stop_Clerk_Service(const GCharacter& customer);
  /// Lets the customer answer what the clerk has said. `kind`, `line` and `sex` say what that was (see Speech).
  void CreateMentToGuest(int customer, int kind, int line, int sex);
  /// Lets the customer's clerk answer what the customer has said.
  void CreateMentToClerk(const GCharacter& customer, int kind, int line, int sex);

  // The same file: customers who want coffee, magazines or cookies
  /// Calls the shop master. If the master is busy, the customer joins a queue.
  void Add_Clerk_Call(GCharacter& customer);
  /// Removes the next customer from the queue and returns the customer's slot, or `nobody` if the queue is empty.
  int Get_Clerk_Call();
  /// Lets the shop master bring the customer the item. Returns false if that isn't possible, for example because the
  /// customer has left.
  bool Pop_Clerk_Call(GCharacter& clerk, int customer);
  /// Gives the customer the item.
  bool Complete_Call(int customer);

  // GCharacterManagerQueues.cpp: queues for furniture
  /// Whether it is the customer's turn for the next step. The customer joins the queue for it, if necessary.
  bool Can_Service_Now(GCharacter& customer);
  /// Another waiting customer, if each of the two needs the seat of the other one. Otherwise null.
  GCharacter* findSwapPartner(const GCharacter& customer) const;
  /// Removes the customer from the queue.
  void Del_Char_WantList(GCharacter& customer);
  /// Call this when a clerk or a piece of furniture is free again. Then the first customers in the queues try again.
  void Compute_Service_Order();
  /// Whether customers in the middle of a hair service are waiting for the next step: a perm, a shampoo or drying.
  bool Is_Guest_Doing_Service() const;

 private:
  GCharacterManager();

  bool callNextCustomer(int step);
  bool hasSeatFor(const GCharacter& customer, int furniture) const;
  std::vector<int>& queueFor(int step);
  template <class Condition>
  bool reserveClerk(Condition isSuitable, int customer);

  std::vector<Ptr<GCharacter>> people_;
  std::array<GCharacter*, maxPeople> slots_{};
  std::vector<int> freeSlots_;     // the last one is used next
  std::vector<int> leavingSlots_;  // slots of people whom characterDelete() will remove
  /// For each people::Step, the slots of the customers who wait for it. The first one has waited longest.
  std::array<std::vector<int>, people::dry + 1> queues_;
  /// The slots of customers who wait for coffee, a magazine or a cookie. The first one has waited longest.
  std::vector<int> itemQueue_;
  /// Where the search for a clerk begins, so that all clerks get their turn.
  size_t nextClerkIndex_ = 0;
};
