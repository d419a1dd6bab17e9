#pragma once

#include <functional>

#include "src/ui/UIBase.h"

/// A popup that celebrates what the player has won: light turns behind it, stars fly, and the prize lands on it like
/// a stamp. Its OK closes it, and `then` runs.
class GoodNews : public UIBase {
 public:
  using Then = std::function<void()>;

 protected:
  explicit GoodNews(const Then& then) : then_(then) {}

  void createControl(const SpriteResource& element) override;
  /// On the awning.
  void addTitle(const std::string& text);
  /// `sparks` are a list of Particles.
  void celebrate(const std::string& sparks = "Particles/Licence");
  void stamp(Node* prize, Point at);
  void close();

 private:
  void onSelectYes();

  const Then then_;
};
