#pragma once

#include <functional>
#include <string>
#include <vector>

#include "src/ui/UIBase.h"

class Typewriter;

/// A conversation between the game's characters, in front of the darkened shop. They speak in turns, one on the left
/// and one on the right. The first tap shows the rest of a line at once, and the next tap shows the next line.
class CPannelQuestNpcTalk : public UIBase {
 public:
  struct Line {
    int characterNumber;  // whose portrait is shown
    std::string speakerName;
    std::string text;
  };

  /// Shows what the characters say before a quest. `slot` is the number of one of the player's quests (QuestSlots.h).
  /// Calls `onClosed` after the last line.
  static void tellStory(int slot, const std::function<void()>& onClosed);
  /// Shows the guide's advice about a button on a tab of the furniture shop. Does nothing if there is no advice, or
  /// if it was shown since the game started.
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
  /// Called when the player taps. Shows the rest of the line, the next line, or closes the conversation.
  void continueTalk();
  const Line& currentLine() const { return lines_[lineIndex_]; }
  /// Lines with a speaker's name belong to a conversation and appear letter by letter. Advice has no name and appears
  /// at once.
  bool hasSpeaker() const { return !currentLine().speakerName.empty(); }

  const std::vector<Line> lines_;
  const std::function<void()> onClosed_;
  size_t lineIndex_ = 0;
  bool isOnRight_;
  Ptr<Typewriter> typewriter_;
};
