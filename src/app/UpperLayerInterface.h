#pragma once

/// Lets a lower layer call a higher one, whose headers it must not include. A layer is a folder of src (see
/// README.md). The lower layer declares an interface, and the higher layer defines the only object that implements
/// it:
///
///   class QuestScreens : public UpperLayerInterface<QuestScreens> { ... virtual void OpenReward(int slot) = 0; };
///   class QuestWindows : public QuestScreens { ... } windows;  // in the higher layer
///   QuestScreens::current().OpenReward(slot);                  // in the lower layer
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
