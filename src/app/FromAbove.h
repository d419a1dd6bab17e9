#pragma once

/// How a lower floor reaches a higher one: it declares what it needs, and the higher floor defines the one object
/// that does it. Below, above, and below again:
///
///   class QuestScreens : public FromAbove<QuestScreens> { ... virtual void OpenReward(int slot) = 0; };
///   class QuestWindows : public QuestScreens { ... } windows;
///   QuestScreens::current().OpenReward(slot);
template <class Interface>
class FromAbove {
 public:
  FromAbove(const FromAbove&) = delete;
  FromAbove& operator=(const FromAbove&) = delete;

  static Interface& current() { return static_cast<Interface&>(*object_); }

 protected:
  FromAbove() { object_ = this; }
  ~FromAbove() = default;

 private:
  inline static FromAbove* object_ = nullptr;
};
