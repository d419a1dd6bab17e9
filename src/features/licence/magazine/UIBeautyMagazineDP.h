#pragma once

#include "src/data/inventories/LicenseInven.h"
#include "src/ui/lists/cUIScrollitem.h"

/// A licence on a page of the magazine, and the button that leads to it. A legend comes as the reward of another set:
/// until that one has begun it stays a secret.
class UIBeautyMagazineDP : public cUICmdTarget {
 public:
  explicit UIBeautyMagazineDP(const LicenseData& licence);

  const LicenseData& licence() const { return licence_; }

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  bool shows(const std::string& element) const;
  const char* caption() const;
  void showLicence();
  void showWhereFrom();

  const LicenseData& licence_;
  const LicenseInven::State state_;
  const LicenseSetData* source_ = nullptr;  // of a legend
  bool isSecret_ = false;
};
