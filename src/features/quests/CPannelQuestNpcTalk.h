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
    int characterNumber;
    std::string name;
    std::string text;
  };

  /// Shows what people say before a quest. `slot` is the quest's number (QuestSlots.h). Calls `onClosed` after the
  /// last line.
  static void tellStory(int slot, const std::function<void()>& onClosed);
  /// Shows advice about a button on a tab of the furniture shop, once for each start of the game. Does nothing if
  /// there is no advice about it.
  static void openAdvice(int tab, int buttonIndex);

  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  CPannelQuestNpcTalk(std::vector<Line> lines, bool beginsOnRight, std::function<void()> onClosed);
  /// `state` is the inFront::State while the talk is open.
  static void open(CPannelQuestNpcTalk* talk, int state);

  void showLine();
  void fillBalloon(cUIButton* balloon);
  void continueTalk();
  const Line& line() const { return lines_[lineIndex_]; }
  /// Lines with a speaker's name belong to a conversation and appear letter by letter. Advice has no name and appears
  /// at once.
  bool hasSpeaker() const { return !line().name.empty(); }

  const std::vector<Line> lines_;
  const std::function<void()> onClosed_;
  size_t lineIndex_ = 0;
  bool isOnRight_;
  Ptr<Typewriter> typewriter_;
};
