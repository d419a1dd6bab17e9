#pragma once

/// Lets a lower layer call a higher one, which it must not include. (A layer is a folder of src; see README.md.) The
/// lower layer declares an interface, and the higher layer defines the only object that implements it. In this
/// example, the first and the last line are in the lower layer:
///
///   class QuestScreens : public UpperLayerInterface<QuestScreens> { ... virtual void OpenReward(int slot) = 0; };
///   class QuestWindows : public QuestScreens { ... } windows;
///   QuestScreens::current().OpenReward(slot);
template <class Interface>
class UpperLayerInterface {
 public:
  UpperLayerInterface(const UpperLayerInterface&) = delete;
  UpperLayerInterface& operator=(const UpperLayerInterface&) = delete;

  static Interface& current() { return static_cast<Interface&>(*object_); }

 protected:
  UpperLayerInterface() { object_ = this; }
  ~UpperLayerInterface() = default;

 private:
  inline static UpperLayerInterface* object_ = nullptr;
};
