#pragma once

#include <optional>

#include "src/data/Shop.h"
#include "src/ui/lists/cUIScrollitem.h"

class CzupCharacter;
class UIEmployeesJobs;
struct ClerkJob;
struct NpcData;

/// A card of the staff screen: somebody from the table of clerks, with what he costs or does, and what can be done
/// with him. What he is to the player is read from the shop's lists, and when that changes the card shows him anew.
/// So it is enough to ask for the lists again once the server has agreed to something.
class UIEmployeesDP : public cUIScrollitem {
 public:
  static constexpr float width = 124;

  /// `place` is his in the list.
  UIEmployeesDP(const NpcData& npc, int place);

  float getItemWidth() const override { return width; }
  void loadSprite() override;

 protected:
  void createControl(const SpriteResource& element) override;
  void onEnter() override;

 private:
  /// Also the numbers of the layout scripts.
  enum State { idle = 1, forSale = 2, working = 3 };
  State state() const;
  /// He comes with a dream, and leaves when his time is over.
  bool isSpecial() const;
  bool isMaster() const;
  bool isLocked() const;
  /// He is not busy with a customer, nor with work for some.
  bool isFree() const;
  bool shows(const std::string& element) const;

  void addDoll();
  void addGains();
  void addState();
  void follow();
  void setLeftTime();

  // What the player touches
  void onAction();
  void onFire();
  void onDress();
  void onJob();
  void ShowTime();

  void buy();
  void hire();
  void dress();
  void changeJob(const ClerkJob& job);

  const NpcData& npc_;
  const int place_;
  std::optional<Clerk> clerk_;  // as he is shown
  bool isGlad_ = false;         // about something that has just been done for him
  Ptr<Sprite> timeBubble_;
  Ptr<Label> timeLeft_;
  Ptr<UIEmployeesJobs> jobs_;
};
