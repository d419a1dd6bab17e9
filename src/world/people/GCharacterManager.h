#pragma once

#include <array>
#include <vector>

#include "src/world/people/GCharacter.h"

/// Everybody in the shop and before it, and where they find one another: customers ask here for clerks and wait in
/// line for furniture, clerks tell their customers here that they have come.
class GCharacterManager {
 public:
  static GCharacterManager* sharedManager() {
    static auto& manager = *new GCharacterManager;
    return &manager;
  }

  static constexpr int most = 300;
  static constexpr int nobody = GCharacter::nobody;

  // GCharacterManager.cpp: slots
  /// Null when the shop is full.
  GCharacter* addChar(int peopleType, int sex, int clothes, int job);
  GCharacter* getM_character(int slot) const;
  /// In the order in which they came.
  const std::vector<Ptr<GCharacter>>& getM_charInstance() const { return people_; }
  /// At the end of the frame; nobody is taken from under his own mind.
  void deletePlayer(int slot) { leaving_.push_back(slot); }
  void characterDelete();
  void deleteAllPlayer();
  /// Everybody moves on, and thinks of what to do next.
  void updateAniFrame(float seconds);

  // The same file: questions
  /// Whether somebody stands there, or is on his way there.
  bool IsCharExist(IntPoint tile) const;
  GCharacter* clerkWithId(int clerkId) const;
  /// The first who is reserved for the customer.
  GCharacter* clerkOf(int customer) const;
  CzupCharacter* copyCharacterWithIndex(int slot) const;
  void CreateClerkName();

  // GCharacterManagerClerks.cpp: the player's clerks
  void giveWork(int clerkId, int licence, int customers);
  /// His hire is over. False while he is busy, or waits for the player to collect what he has earned.
  bool WorkTimeOver(int clerkId);
  enum CollectMode { waits = 1, collects = 2 };
  bool Set_Clerk_Collect(int clerkId, int mode, int experience);
  void Set_Clerk_Collect_Clear(int clerkId);
  int ClerkTotalHaveLicense() const;
  int GetClerkCount() const;

  // The same file: what a customer can have
  /// How soon his clerk and a chair can both be his.
  enum Wait { none, untilClerkIsFree, untilBothAreFree };
  static constexpr std::array soonestFirst{none, untilClerkIsFree, untilBothAreFree};
  const LicenseData* licenceOfClerk(int sex, Wait wait) const;
  /// Of any clerk with work.
  const LicenseData* getM_ClerkHaveLicense(int sex) const;
  /// The first after `skip` others.
  const LicenseData* getM_ClerkHaveLicense_Number(int sex, Wait wait, int skip) const;
  bool Can_Use_ClerkHaveLicenseAndFur(int sex) const;

  // The same file: reservations
  enum Reservation { reserved = 0, nobodyCan = 1, nobodyIsFree = 2 };
  Reservation GetFreeClerk(int step, int licence, int customer);
  void setUnusedFClerk(int customer);

  // GCharacterManagerMessages.cpp: between a customer and his clerk
  void Call_Clerk_Position(GCharacter& customer);
  bool Call_Clerk_Move(GCharacter& customer, people::Work work);
  bool Call_Clerk_Service(const GCharacter& customer);
  void Call_Guest_NextOrder(int customer, people::Notice notice);
  void Call_Clerk_AlertState(int customer, people::Alert alert, int variant);
  void Stop_Clerk_Service(const GCharacter& customer);
  void CreateMentToGuest(int customer, int kind, int line, int sex);
  void CreateMentToClerk(const GCharacter& customer, int kind, int line, int sex);

  // The same file: coffee, magazines and cookies
  void Add_Clerk_Call(GCharacter& customer);
  /// The next who still waits for something; nobody when there is none.
  int Get_Clerk_Call();
  bool Pop_Clerk_Call(GCharacter& clerk, int customer);
  bool Complete_Call(int customer);

  // GCharacterManagerLines.cpp: who waits for a chair
  /// Whether he may have his next step now; otherwise he is in line for it.
  bool Can_Service_Now(GCharacter& customer);
  /// Somebody who waits on what he needs next, and needs what he sits on; null without one.
  GCharacter* whoChangesPlacesWith(const GCharacter& customer) const;
  void Del_Char_WantList(GCharacter& customer);
  /// Something has become free: whoever is first in line chooses again.
  void Compute_Service_Order();
  bool Is_Guest_Doing_Service() const;

 private:
  GCharacterManager();

  bool call(int step);
  bool hasPlace(const GCharacter& customer, int furniture) const;
  std::vector<int>& lineFor(int step);
  template <class Condition>
  bool reserve(Condition canCome, int customer);
  template <class Do>
  void forEachClerkOf(int customer, Do doIt) const {
    for (const auto& person : people_)
      if (person->serves(customer)) doIt(*person);
  }

  std::vector<Ptr<GCharacter>> people_;
  std::array<GCharacter*, most> slots_{};
  std::vector<int> freeSlots_;  // the last is the next
  std::vector<int> leaving_;
  std::array<std::vector<int>, 13> lines_;  // by service step, the longest waiting first
  std::vector<int> itemCalls_;
  size_t nextClerk_ = 0;  // clerks take turns
};
