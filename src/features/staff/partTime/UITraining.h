#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UISortedScreen.h"

class Adviser;
class cUICmdTarget;
class cUICustomScroll;
class cUITextScroll;
class UITabControl;
struct TrainingData;

/// Part-time jobs between friends. In his own shop the player registers jobs, answers friends who want to do them and
/// sees whom he has asked himself; in a friend's shop he asks for one.
class UITraining : public UISortedScreen {
 public:
  static constexpr int sceneTag = inFront::partTimeJobs;
  enum Where { ownShop = 1, friendsShop = 2, jobsToRegister = 3 };  // his own, too

  /// `friendId` is the user id of the friend who is visited.
  static UITraining* create(int where, int friendId) { return new UITraining(where, friendId); }

  /// What it has asked for is known, or has changed. The list begins with the first friend who waits for an answer, or
  /// with the first job to register, and then stays where the player has moved it.
  void setDPList();
  /// Something else has come that belongs there.
  void resetDPList();
  /// Asks whether the chosen job is to be asked for. The messenger's message, if one was offered first, calls it when
  /// it closes.
  void onPopupTrainingLevelUp();

  void BackToGamePlay() override;
  /// It asks for its list itself, and that comes after all that the start tells.
  bool isFilled() const override { return true; }

 protected:
  void createControl(const SpriteResource& element) override;
  void onArrived() override;
  void sorted() override { showList(); }

 private:
  UITraining(int where, int friendId);
  bool isOwnShop() const { return where_ != friendsShop; }
  bool isRequestTab() const;

  void addTab(const std::string& id, const char* caption, float place);
  void showList();
  void showFirst();
  void showJobs();
  void showRequests();
  void showNotice();
  void write(const std::string& notice, const char* count, const char* whenEmpty);

  void onTab();
  void onBtnExpand();
  void onSelectDPBox(cUICmdTarget* row);
  static void registerJob(const TrainingData& job);
  /// A friend who hasn't played for days can be told by the messenger, which doubles the pay.
  static bool offerMessage();

  const int where_;
  const int friendId_;
  int chosenJob_ = 0;
  bool isListKnown_ = false;
  Ptr<UITabControl> tabs_;
  Ptr<cUICustomScroll> jobs_;
  Ptr<cUITextScroll> requests_;
  Ptr<Label> notice_, count_;
  Ptr<Adviser> empty_;
};
