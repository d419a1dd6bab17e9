#pragma once

#include <cstddef>
#include <utility>

class Ref;

/// Shared by all Weak pointers to an object. `object` becomes null when the object is destroyed. The last Weak
/// pointer deletes the mark.
struct WeakMark {
  Ref* object;
  int watcherCount = 0;

  void unwatch();
};

/// The base class of all reference-counted objects: nodes, textures, actions, and the game's own.
///
/// A new object has no owner. To keep it, hold it in a Ptr<T>. Objects that no Ptr holds are destroyed at the end of
/// the frame, never earlier. So factories can return plain pointers, and an object can remove itself from the stage
/// in its own callback and still be used until the frame ends. Main thread only.
class Ref {
 public:
  Ref();
  Ref(const Ref&) = delete;
  Ref& operator=(const Ref&) = delete;
  virtual ~Ref();

  /// How many Ptrs keep the object.
  int holderCount() const { return holderCount_; }

  /// Destroys all objects that no Ptr holds. The director calls it at the end of every frame.
  static void destroyUnheldObjects();

 private:
  template <class T>
  friend class Ptr;
  template <class T>
  friend class Weak;
  friend struct WeakMark;

  void hold() { ++holderCount_; }
  void letGo() {
    if (--holderCount_ == 0) checkAtEndOfFrame();
  }
  /// Lets destroyUnheldObjects() check whether a Ptr still holds this object.
  void checkAtEndOfFrame();
  /// Returns the mark of this object, and creates it at the first call.
  WeakMark* weakMark();

  int holderCount_ = 0;
  bool isCheckedAtEndOfFrame_ = false;
  WeakMark* weakMark_ = nullptr;
};

/// Keeps a counted object alive.
template <class T>
class Ptr {
 public:
  Ptr() = default;
  Ptr(std::nullptr_t) {}
  Ptr(T* object) : object_(object) {
    if (object_) object_->hold();
  }
  Ptr(const Ptr& other) : Ptr(other.object_) {}
  Ptr(Ptr&& other) noexcept : object_(std::exchange(other.object_, nullptr)) {}
  template <class U>
  Ptr(const Ptr<U>& other) : Ptr(other.get()) {}
  ~Ptr() {
    if (object_) object_->letGo();
  }

  Ptr& operator=(Ptr other) noexcept {
    std::swap(object_, other.object_);
    return *this;
  }

  T* get() const { return object_; }
  T* operator->() const { return object_; }
  T& operator*() const { return *object_; }
  operator T*() const { return object_; }

 private:
  T* object_ = nullptr;
};

/// Points to a counted object without keeping it alive. get() returns null after the object was destroyed.
template <class T>
class Weak {
 public:
  Weak() = default;
  Weak(T* object) : mark_(object ? object->weakMark() : nullptr) { watch(); }
  Weak(const Weak& other) : mark_(other.mark_) { watch(); }
  Weak(Weak&& other) noexcept : mark_(std::exchange(other.mark_, nullptr)) {}
  ~Weak() {
    if (mark_) mark_->unwatch();
  }

  Weak& operator=(Weak other) noexcept {
    std::swap(mark_, other.mark_);
    return *this;
  }

  T* get() const { return mark_ ? static_cast<T*>(mark_->object) : nullptr; }
  T* operator->() const { return get(); }
  explicit operator bool() const { return get() != nullptr; }

 private:
  void watch() {
    if (mark_) ++mark_->watcherCount;
  }

  WeakMark* mark_ = nullptr;
};
