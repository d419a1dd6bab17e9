#pragma once

#include "src/ui/UIBase.h"

class GCharacter;
struct LicenseData;

/// The work a clerk is busy with: how far he is, and what it costs to have it done at once.
class PopupStylebook : public UIBase {
 public:
  /// Null when he has none.
  static PopupStylebook* create(int slot);
  /// In cash, for so many customers.
  static int priceFor(int customers) { return customers / 10 + 1; }

  void onEnter() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  PopupStylebook(const GCharacter& clerk, int work);

  void addFinish(const std::string& id);
  void showWork(const GCharacter& clerk, const LicenseData& licence);
  void showLicence(const LicenseData& licence);
  void goOn(float seconds);
  void close();
  void onClose();
  void onBuyYes();

  const int clerk_, work_;
  int left_ = -1;  // customers
  Ptr<Label> customers_, time_;
  Ptr<cUIButtonAction> finish_;
};
