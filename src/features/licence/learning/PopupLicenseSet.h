#pragma once

#include "src/features/licence/learning/PrizePopup.h"

struct FurnitureData;
struct LicenseSetData;

/// Tells the player about a set of licences, which is a page of the beauty magazine.
class PopupLicenseSet : public PrizePopup {
 public:
  /// The set has got a page in the magazine, its reward has arrived, or the player has all of its licences.
  enum Kind { opened = 0, rewarded = 1, completed = 2 };

  // `onClosed` is called after the player has closed the pop-up with OK and the screen below it is in front again.
  static void open(Kind kind, const LicenseSetData& set, const std::function<void()>& onClosed);
  /// Shows the furniture that the player has received as a set's reward.
  static void showReward(const FurnitureData& reward, const std::function<void()>& onClosed);

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  PopupLicenseSet(Kind kind, int licenceSetId, const OnClosed& onClosed);

  void showSet(const LicenseSetData& set);
  /// Adds a picture of the reward that the player can collect for the complete set.
  void showReward(const LicenseSetData& set);
  void addNamedPrize(Node* icon, const std::string& name, Point at);
  /// Opens the magazine, where the player can collect the reward.
  void onSelectReward();

  const Kind kind_;
  const int licenceSetId_;
};
