#pragma once

#include "src/features/staff/partTime/JobOffer.h"
#include "src/ui/lists/cUIScrollitem.h"

/// A part-time job in the jobs screen's list. A friend who has asked for it is answered here; its other button is the
/// screen's.
class UITrainingDP : public cUIScrollitem {
 public:
  static constexpr float width = 126;

  explicit UITrainingDP(const JobOffer& offer) : offer_(offer) { setScale(1); }  // it grows with the screen

  const JobOffer& offer() const { return offer_; }

  float getItemWidth() const override { return width; }
  void loadSprite() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void accept();
  void refuse();
  void answer(void (*send)(int asker, const std::string& id));

  void addFacts();
  void addPrice(Node& button);
  void addWorker();
  std::string news() const;
  void addNews();

  const JobOffer offer_;
};
