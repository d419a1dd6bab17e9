#pragma once

#include "src/features/staff/partTime/JobOffer.h"
#include "src/ui/lists/cUIScrollitem.h"

/// A card of the jobs screen, for one part-time job. It handles the buttons for answering a friend's request itself.
/// The button for registering the job, or for asking for it, is handled by the screen.
class UITrainingDP : public cUIScrollitem {
 public:
  static constexpr float width = 126;

  explicit UITrainingDP(const JobOffer& offer) : offer_(offer) { setScale(1); }  // the whole screen is already scaled

  const JobOffer& offer() const { return offer_; }

  float getItemWidth() const override { return width; }
  void loadSprite() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void accept();
  void refuse();
  void answerRequest(void (*send)(int askerId, const std::string& requestId));

  void addJobDetails();
  void addPrice(Node& button);
  void addWorker();
  std::string statusText() const;
  void addStatus();

  const JobOffer offer_;
};
