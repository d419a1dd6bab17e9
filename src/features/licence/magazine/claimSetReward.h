#pragma once

struct FurnitureData;
struct LicenseData;
struct LicenseSetData;

/// What the five licences of a set bring once they are together: a licence, which is a legend, or a piece of
/// furniture.
struct SetReward {
  enum Kind { legend = 0, furnitureOfLegends = 1, furniture = 2 };

  explicit SetReward(const LicenseSetData& set);
  /// Whether the tables know it.
  explicit operator bool() const { return piece || licence; }

  Kind kind;
  const FurnitureData* piece = nullptr;
  const LicenseData* licence = nullptr;
};

/// Takes the reward of a complete set. Everything that follows from it is in setReward.cpp.
void claimSetReward(const LicenseSetData& set);
/// The one that was claimed for the sake of that licence or piece of furniture, all that the answer names.
int claimedSet(int reward);
/// Whether the set was claimed and its bonus has yet to come. The device keeps it: the bonus is asked for once he has
/// read of the reward, and by then the phone may have ended the game.
bool isBonusDue(int set);
/// Until it is settled some later starts ask again, but not for ever: what answers may end the game each time.
void bonusIsAsked(int set);
/// It has come, or there is none.
void bonusIsSettled(int set);
