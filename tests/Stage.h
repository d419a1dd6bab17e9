#pragma once

#include <algorithm>
#include <functional>
#include <iterator>
#include <vector>

#include "engine/Director.h"
#include "engine/Pixels.h"
#include "engine/Scene.h"
#include "tests/TemporaryFolder.h"

/// The running library without Java: an empty device, the sample content and a clock that moves by frames alone.
///
///   Stage stage(Stage::Show::game);
///   stage.run(2.5);
///   stage.tap({240, 160});
///   EXPECT_TRUE(stage.find<MenuScene>());
///
/// One of them a process: each test has its own (main.cpp).
class Stage {
 public:
  enum class Show { emptyScene, game };

  explicit Stage(Show show = Show::emptyScene);
  ~Stage();

  Scene& scene() const { return *director::runningScene(); }
  /// The first node of that class in the running scene, its parents first; null when there is none.
  template <class T>
  T* find() const {
    return find<T>(&scene());
  }
  /// The same for that node and what is on it.
  template <class T>
  static T* find(Node* node) {
    if (auto* found = dynamic_cast<T*>(node)) return found;
    for (const auto& child : node->children())
      if (T* found = find<T>(child)) return found;
    return nullptr;
  }
  /// All of that class on a node, in the order in which they are drawn.
  template <class T>
  static std::vector<T*> all(const Node& node) {
    std::vector<T*> found;
    for (const auto& child : node.children()) {
      if (auto* one = dynamic_cast<T*>(child.get())) found.push_back(one);
      std::ranges::copy(all<T>(*child), std::back_inserter(found));
    }
    return found;
  }

  /// What was asked of a server has been answered by then, unless that waits for something itself.
  void frame();
  /// For those who look at pictures: what is read ahead is there in the next frame, too, however busy the machine is.
  bool waitsForPictures = false;
  /// As many frames as fit into that time.
  void run(double seconds);
  /// Frames until what a thread is doing has made this true. False when all have had nothing to do for ten seconds.
  bool waitFor(const std::function<bool()>& isSo);
  /// A frame in which no time passes in the game.
  void standStill();
  /// The same while no time passes in the game.
  bool standStillUntil(const std::function<bool()>& isSo);
  void tap(Point point);
  /// A tap in its middle.
  void press(const Node& node);
  void drag(Point from, Point to, double seconds = 0.2);

  /// A colour of the picture as it would be shown now: red, green, blue.
  Color colorAt(Point point) const;

 private:
  const TemporaryFolder device_;
};
