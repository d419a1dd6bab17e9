#include <gtest/gtest.h>

#include "engine/Callback.h"

namespace {

struct Thing : Ref {
  explicit Thing(int& aliveCount) : aliveCount(aliveCount) { ++aliveCount; }
  ~Thing() override { --aliveCount; }
  void setNumber(int number) { lastNumber = number; }
  void clearNumber() { lastNumber = 0; }

  int& aliveCount;
  int lastNumber = 0;
  Ptr<Thing> next;
};

TEST(Ref, UnheldObjectIsDeletedAtTheEndOfTheFrame) {
  int aliveCount = 0;
  Ptr<Thing> held = new Thing(aliveCount);
  new Thing(aliveCount);
  Ref::destroyUnheldObjects();
  EXPECT_EQ(aliveCount, 1);

  held = nullptr;
  EXPECT_EQ(aliveCount, 1);
  Ref::destroyUnheldObjects();
  EXPECT_EQ(aliveCount, 0);
}

TEST(Ref, ObjectReleasedAndHeldAgainInOneFrameIsKept) {
  int aliveCount = 0;
  Ptr<Thing> held = new Thing(aliveCount);
  Thing* thing = held;
  held = nullptr;
  held = thing;
  Ref::destroyUnheldObjects();
  EXPECT_EQ(aliveCount, 1);
}

TEST(Ref, ChainOfObjectsIsDeletedInOneFrame) {
  int aliveCount = 0;
  Ptr<Thing> first = new Thing(aliveCount);
  first->next = new Thing(aliveCount);
  first->next->next = new Thing(aliveCount);
  first = nullptr;
  Ref::destroyUnheldObjects();
  EXPECT_EQ(aliveCount, 0);
}

struct CallsItselfInDestructor : Ref {
  ~CallsItselfInDestructor() override { Callback<>(this, &CallsItselfInDestructor::doNothing)(); }
  void doNothing() {}
};

TEST(Ref, ObjectCanBeHeldInItsOwnDestructor) {
  new CallsItselfInDestructor;
  Ref::destroyUnheldObjects();
  Ref::destroyUnheldObjects();
}

TEST(Weak, IsEmptyOnceTheObjectIsDeleted) {
  int aliveCount = 0;
  Weak<Thing> weak = new Thing(aliveCount);
  const Weak<Thing> other = weak;
  EXPECT_TRUE(weak);
  Ref::destroyUnheldObjects();
  EXPECT_FALSE(weak);
  EXPECT_FALSE(other);
}

TEST(Callback, CallsItsObjectOnlyUntilItIsDeleted) {
  int aliveCount = 0;
  Ptr<Thing> thing = new Thing(aliveCount);
  const Callback<int> callback(thing.get(), &Thing::setNumber);
  callback(7);
  EXPECT_EQ(thing->lastNumber, 7);
  Callback<int>(thing.get(), &Thing::clearNumber)(9);
  EXPECT_EQ(thing->lastNumber, 0);
  thing = nullptr;
  Ref::destroyUnheldObjects();
  callback(8);
  EXPECT_FALSE(callback);
}

}  // namespace
