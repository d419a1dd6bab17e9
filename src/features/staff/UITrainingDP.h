#pragma once

#include "src/features/staff/JobOffer.h"
#include "src/ui/cUIScrollitem.h"

/// A part-time job in the jobs screen's list. A friend who has asked for it is answered here; a tap on its button is
/// the screen's.
class UITrainingDP : public cUIScrollitem {
 public:
  static constexpr float width = 126;

  explicit UITrainingDP(const JobOffer& offer) : offer_(offer) { setScale(1); }  // it grows with the screen

  const JobOffer& offer() const { return offer_; }

  float getItemWidth() const override { return width; }
  void loadSprite() override;
  bool touchEndedWithLocation(Point point) override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  bool hasButton() const { return offer_.state == JobOffer::toRegister || offer_.canBeAskedFor; }
  Sprite* addKey(const std::string& id, const char* caption);
  void addFacts();
  void addPrice();
  void addWorker();
  std::string news() const;
  void addNews();

  const JobOffer offer_;
  Ptr<Sprite> button_, yes_, no_;
};
