#pragma once

#include <algorithm>
#include <functional>
#include <iterator>
#include <vector>

#include "engine/Director.h"
#include "engine/Pixels.h"
#include "engine/Scene.h"
#include "tests/TemporaryFolder.h"

/// Runs the game's library without Java. The device is empty at first, the content is the sample content, and time
/// only passes in the game when a frame is played.
///
///   Stage stage(Stage::Show::game);
///   stage.run(2.5);
///   stage.tap({240, 160});
///   EXPECT_TRUE(stage.find<MenuScene>());
///
/// A process can only have one stage. Therefore each test has its own process (see main.cpp).
class Stage {
 public:
  enum class Show { emptyScene, game };

  explicit Stage(Show show = Show::emptyScene);
  ~Stage();

  Scene& scene() const { return *director::runningScene(); }
  /// Returns the first node of class T in the running scene, or null. Parents are searched before their children.
  template <class T>
  T* find() const {
    return find<T>(&scene());
  }
  /// Searches only `node` and what is on it.
  template <class T>
  static T* find(Node* node) {
    if (auto* found = dynamic_cast<T*>(node)) return found;
    for (const auto& child : node->children())
      if (T* found = find<T>(child)) return found;
    return nullptr;
  }
  /// Returns all nodes of class T on `node`, parents before their children.
  template <class T>
  static std::vector<T*> all(const Node& node) {
    std::vector<T*> found;
    for (const auto& child : node.children()) {
      if (auto* one = dynamic_cast<T*>(child.get())) found.push_back(one);
      std::ranges::copy(all<T>(*child), std::back_inserter(found));
    }
    return found;
  }

  /// Plays a frame of 1/60 second. If requests are open, it first waits for the threads of the servers, so that the
  /// replies arrive in time.
  void frame();
  /// For tests that look at pictures. If true, each frame first waits for the pictures that are loaded in the
  /// background.
  bool waitsForPictures = false;
  void run(double seconds);
  /// Plays frames until `condition` returns true. Gives up and returns false when the other threads have had nothing
  /// to do for ten seconds.
  bool waitFor(const std::function<bool()>& condition);
  /// Plays a frame in which no time passes in the game.
  void playFrozenFrame();
  /// Like waitFor(), but no time passes in the game.
  bool waitWhileFrozen(const std::function<bool()>& condition);
  void tap(Point point);
  /// Taps the middle of the node.
  void press(const Node& node);
  void drag(Point from, Point to, double seconds = 0.2);

  /// Draws the stage and returns the colour at that point.
  Color colorAt(Point point) const;

 private:
  const TemporaryFolder device_;
};
