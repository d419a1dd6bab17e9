#pragma once

#include <optional>

#include "src/data/Shop.h"
#include "src/ui/lists/cUIScrollitem.h"

class UIEmployeesJobs;
struct ClerkJob;
struct NpcData;

/// A card of the staff screen. It shows a clerk from the table of clerks for hire, with the price or the current job,
/// and with buttons for buying, hiring, dressing and dismissing.
///
/// The card compares its clerk with the shop's lists of clerks, and updates itself after a change. So when the server
/// has accepted a request, it is enough to load these lists again.
class UIEmployeesDP : public cUIScrollitem {
 public:
  static constexpr float width = 124;

  /// `cardIndex` is the card's index in the list.
  UIEmployeesDP(const NpcData& npc, int cardIndex);

  float getItemWidth() const override { return width; }
  void loadSprite() override;

 protected:
  void createControl(const SpriteResource& element) override;
  void onEnter() override;

 private:
  /// Each state has a layout script, whose file name ends with this number. An `idle` clerk belongs to the player,
  /// but has no job.
  enum State { idle = 1, forSale = 2, working = 3 };
  State state() const;
  bool isSpecial() const;
  bool isMaster() const;
  /// Whether the player's level is too low for this clerk.
  bool isLocked() const;
  /// Whether all work is done, and the player has collected the experience for it. Before that, the clerk can't be
  /// dismissed or get another job.
  bool hasFinishedWork() const;
  bool isElementShown(const std::string& element) const;

  void addDoll();
  void addEarnings();
  void addStateText();
  void updateIfChanged();
  /// Updates the text that says how long a special clerk will still stay.
  void setLeftTime();

  // Reactions to taps
  void onMainButtonTapped();
  void onFireTapped();
  void onDressTapped();
  void onJobTapped();
  /// Shows or hides how long a special clerk will still stay.
  void ShowTime();

  void askToBuy();
  void askToHire();
  void openDressShop();
  void changeJob(const ClerkJob& job);

  const NpcData& npc_;
  const int cardIndex_;
  std::optional<Clerk> clerk_;  // the data that the card shows; nullopt for a clerk who is for sale
  bool isCheering_ = false;     // the clerk cheers, for example after being bought or hired
  Ptr<Sprite> timeBubble_;
  Ptr<Label> timeLeftLabel_;
  Ptr<UIEmployeesJobs> jobBubble_;
};
