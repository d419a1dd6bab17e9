#pragma once

#include <functional>
#include <string>
#include <vector>

#include "src/ui/UIBase.h"

class Typewriter;

/// A conversation over the darkened shop or screen. The speakers take turns on the left and on the right. A tap
/// anywhere shows the rest of a line at once, and the next tap shows the next line.
class CPannelQuestNpcTalk : public UIBase {
 public:
  struct Line {
    int character;
    std::string name;
    std::string text;
  };

  /// Tells the story of a quest. Calls `onClosed` after the last line.
  static void tellStory(int slot, const std::function<void()>& onClosed);
  /// Shows advice about a button on a tab of the furniture shop. Does nothing if there is none.
  static void openAdvice(int tab, int index);

  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  CPannelQuestNpcTalk(std::vector<Line> lines, bool beginsOnRight, std::function<void()> onClosed);
  static void open(CPannelQuestNpcTalk* talk, int state);

  void showLine();
  void addBalloon(cUIButton* balloon);
  void onTap();
  const Line& line() const { return lines_[lineIndex_]; }
  /// A line of a conversation has a name and appears letter by letter. Advice has no name and appears at once.
  bool isTyped() const { return !line().name.empty(); }

  const std::vector<Line> lines_;
  const std::function<void()> onClosed_;
  size_t lineIndex_ = 0;
  bool isOnRight_;
  Ptr<Typewriter> typewriter_;
};
