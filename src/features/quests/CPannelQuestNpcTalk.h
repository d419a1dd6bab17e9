#pragma once

#include <functional>
#include <string>
#include <vector>

#include "src/ui/UIBase.h"

class Typewriter;

/// People talk over a dimmed shop or screen, in turns from the left and from the right. A touch anywhere shows the
/// rest of a line, and the next one goes on.
class CPannelQuestNpcTalk : public UIBase {
 public:
  struct Line {
    int character;
    std::string name;
    std::string text;
  };

  /// A quest's story.
  static void tell(int slot, const std::function<void()>& then);
  /// What the shop could do with, about a button on a tab of the furniture shop. Nothing when nobody has any advice.
  static void openAdvice(int tab, int index);

  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  CPannelQuestNpcTalk(std::vector<Line> lines, bool beginsOnRight, std::function<void()> then);
  static void open(CPannelQuestNpcTalk* talk, int state);

  void speak();
  void addBalloon(cUIButton* balloon);
  void onTap();
  const Line& line() const { return lines_[next_]; }
  /// A name makes it a conversation: it is typed. Advice is there at once.
  bool isTyped() const { return !line().name.empty(); }

  const std::vector<Line> lines_;
  const std::function<void()> then_;
  size_t next_ = 0;
  bool isOnRight_;
  Ptr<Typewriter> words_;
};
