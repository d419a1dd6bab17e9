#pragma once

#include "src/ui/UIBase.h"

class GCharacter;
struct LicenseData;

/// Shows a clerk's current work: how many customers are left, how long that takes, and the price for finishing it at
/// once.
class PopupStylebook : public UIBase {
 public:
  /// `slot` is the clerk's slot in GCharacterManager. Returns null if the clerk has no work.
  static PopupStylebook* create(int slot);
  /// The price for finishing the work at once, in cash.
  static int priceToFinish(int customersLeft) { return customersLeft / 10 + 1; }

  void onEnter() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  PopupStylebook(const GCharacter& clerk, int workId);

  void addFinishButton(const std::string& id);
  void showWork(const GCharacter& clerk, const LicenseData& licence);
  void showLicence(const LicenseData& licence);
  void updateWork(float seconds);
  void close();
  void onClose();
  /// Asks whether the player wants to pay for finishing the work at once.
  void onBuyYes();

  const int clerkId_, workId_;
  int customersLeft_ = -1;  // customers that still have to be served
  Ptr<Label> customersLabel_, timeLabel_;
  Ptr<cUIButtonAction> finishButton_;
};
