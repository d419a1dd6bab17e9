#pragma once

#include <functional>
#include <string>
#include <vector>

/// Plays the game from a text file. Each line is a step; lines that begin with "#" are comments.
///
///   wait 2.5                    waits for 2.5 seconds on the game's clock
///   until 101 60                waits until the running scene has a child with the tag 101, for at most 60 seconds
///   state 64 10                 waits until the game's pop-up state is 64, for at most 10 seconds
///   clear 3                     closes all messages over the shop until none has appeared for 3 seconds
///   rest 3                      the same, and also waits for questions that only appear while the player is idle
///   character 미나             creates a new player's character with this name; does nothing if there is one
///   tap 240 160                 taps this point as soon as the game accepts touches; (0, 0) is the bottom left
///   press 모두배치              waits for a label with this text, taps it and waits for the result; if there are
///                               several, it is the one in front
///   knock 409 28 101 60         taps this point repeatedly until the running scene has a child with the tag 101,
///                               for at most 60 seconds
///   drag 240 160 100 160 0.5    moves a finger from the first point to the second in 0.5 seconds
///   wheel 240 160 3             turns the mouse wheel by 3 steps at this point
///   type text to the end        answers the text entry as soon as it is open
///   open 51                     opens the screen with the pop-up state 51
///   visit 101                   visits the shop of the member 101
///   look 9 30 0.6               shows the map around the tile (9, 30) at the scale 0.6
///   touch clerk 1.2 20          finds a clerk who has a star to collect, shows the map there at the scale 1.2, and
///                               taps the clerk; waits for at most 20 seconds
///   touch idler 1.2 20          the same with a clerk who needs work,
///   touch worker 1.2 20         with a clerk who has work,
///   touch guest 1.2 20          with a customer who asks for advice,
///   touch shelf 1.2 20          with a cabinet that needs the player,
///   touch order 1.2 20          with a cabinet that waits for a delivery,
///   touch stand 1.2 20          with a stand that sells something,
///   touch rubbish 1.2 20        with rubbish,
///   touch key 1.2 20            with the key of the day,
///   touch photo 1.2 20          with a photo of a friend who was here,
///   touch wish 1 20             with a wish of a friend's customer,
///   touch master 1.2 20         with the shop master of a friend, who has part-time jobs
///   picture name                writes a picture of the game to DIR/name.png
///   follow 10 3600              does what the quests ask for until the player has reached level 10, for at most
///                               3600 seconds
///   play other.tour             plays another tour from the same folder
///   end 5                       waits until the game has ended by itself, for at most 5 seconds; has to be last
///   speed 8                     from now on, each frame counts as 8 frames
///
/// Call advance() before every frame until the tour is over. If a step fails, DIR/not-reached.png shows the game at
/// that moment.
class Tour {
 public:
  enum class State { playing, finished, failed };
  enum class Progress { going, done, failed };
  /// Called once per frame until it no longer returns `going`.
  using Step = std::function<Progress()>;

  /// If the file can't be read or a line isn't a step, the tour fails at once, and the log says why.
  Tour(const std::string& diskPath, std::string pictureFolder);

  State advance();
  /// Has to be called when the game has ended. The tour is finished if all steps are done or if it was waiting for
  /// this with `end`. Otherwise it has failed, and the log names the current step.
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
  size_t currentLine_ = 0;
  State state_ = State::playing;
};
