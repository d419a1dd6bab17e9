#pragma once

#include <functional>
#include <string>
#include <vector>

/// Plays the game from a text file, one step a line, "#" for remarks:
///
///   wait 2.5                    seconds on the game's clock
///   until 101 60                until the running scene has a child with that tag, at most that many seconds
///   state 64 10                 until the game popup state is that number, at most that many seconds
///   clear 3                     closes the messages over the shop until none has come for that many seconds
///   rest 3                      the same, and hears what the game only asks somebody who is at rest
///   character 미나             makes a new player's character and names it; nothing for whoever has one
///   tap 240 160                 in points, origin bottom left, as soon as the game heeds touches
///   press 모두배치              taps what says so, the uppermost, once there was time to read it, and waits for the
///                               answer
///   knock 409 28 101 60         taps there again and again until the running scene has a child with that tag, at
///                               most that many seconds
///   drag 240 160 100 160 0.5    from, to, seconds
///   wheel 240 160 3             steps of the wheel there
///   type text to the end        answers the text entry as soon as it is open
///   open 51                     asks for the screen of that popup state
///   visit 101                   shows that member's shop
///   look 9 30 0.6               shows the map around a tile, at that scale
///   touch clerk 1.2 20          shows a clerk to collect from and taps him, waiting at most that many seconds
///   touch idler 1.2 20          the same with one who needs work, and
///   touch worker 1.2 20         with one who has some
///   touch guest 1.2 20          the same with a customer who asks what suits him
///   touch shelf 1.2 20          the same with a shelf that waits for the player, and
///   touch order 1.2 20          with one that waits for what was ordered, and
///   touch stand 1.2 20          with one that sells, and
///   touch rubbish 1.2 20        with rubbish,
///   touch key 1.2 20            with the day's key, and
///   touch photo 1.2 20          with one of those that friends have left, and
///   touch wish 1 20             with what a friend's customer asks for, and
///   touch master 1.2 20         with the friend himself, who has jobs
///   picture name                writes DIR/name.png
///   follow 10 3600              does what the quests ask for until the player has reached that level, at most
///                               that many seconds
///   play other.tour             the steps of another tour beside this one
///   end 5                       until the game has ended by itself, at most that many seconds; the last step
///   speed 8                     from here on every frame is as long as eight
///
/// Call advance() before every frame until it is over. What was there in place of a step that wasn't reached is shown
/// by DIR/not-reached.png.
class Tour {
 public:
  enum class State { playing, finished, failed };
  enum class Progress { going, done, failed };
  /// Asked once a frame until it is no longer going.
  using Step = std::function<Progress()>;

  /// A file that cannot be read, or has a line that is no step, fails at once and says why.
  Tour(const std::string& diskPath, std::string pictureFolder);

  State advance();
  /// Right where the tour is over or waits for it; otherwise the step that was not reached is named.
  State gameEnded();

 private:
  struct Line {
    int number;
    std::string text;
    Step step;
  };

  Step parse(const std::string& text) const;
  void fail(const Line& line, const char* why);

  std::string file_;
  std::string pictureFolder_;
  std::vector<Line> lines_;
  size_t next_ = 0;
  State state_ = State::playing;
};
