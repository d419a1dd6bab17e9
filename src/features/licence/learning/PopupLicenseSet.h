#pragma once

#include "src/features/licence/learning/PrizePopup.h"

struct FurnitureData;
struct LicenseSetData;

/// Tells the player about a set of licences. The beauty magazine has a page for each set that the player has begun.
class PopupLicenseSet : public PrizePopup {
 public:
  enum Kind {
    pageAdded = 0,       // the player has the first licence of the set, so the magazine has a page for it
    rewardReceived = 1,  // the player has received the reward for the set
    completed = 2        // the player has all licences of the set and can collect the reward
  };

  /// `onClosed` is called after the player has closed the pop-up with OK and the screen below it is in front again.
  static void open(Kind kind, const LicenseSetData& set, const std::function<void()>& onClosed);
  static void showReceivedFurniture(const FurnitureData& reward, const std::function<void()>& onClosed);

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  PopupLicenseSet(Kind kind, int licenceSetId, const OnClosed& onClosed);

  void showSet(const LicenseSetData& set);
  void addReward(const LicenseSetData& set);
  void addNamedPrize(Node* icon, const std::string& name, Point prizePosition);
  /// Opens the magazine, where the player can collect the reward.
  void onSelectReward();

  const Kind kind_;
  const int licenceSetId_;
};
