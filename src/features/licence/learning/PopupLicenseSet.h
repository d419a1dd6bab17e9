#pragma once

#include "src/features/licence/learning/GoodNews.h"

struct FurnitureData;
struct LicenseSetData;

/// News about a set of licences: a page of the magazine.
class PopupLicenseSet : public GoodNews {
 public:
  enum Kind { opened = 0, rewarded = 1, completed = 2 };

  // `then` runs once the player has read it and the screen beneath is in front again.
  static void open(Kind kind, const LicenseSetData& set, const std::function<void()>& then);
  /// The set's reward has come.
  static void showReward(const FurnitureData& reward, const std::function<void()>& then);

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  PopupLicenseSet(Kind kind, int set, const Then& then);

  void showSet(const LicenseSetData& set);
  /// What a complete set earns.
  void showReward(const LicenseSetData& set);
  void stampPrize(Node* icon, const std::string& name, Point at);
  /// It is taken in the magazine.
  void onSelectReward();

  const Kind kind_;
  const int set_;
};
