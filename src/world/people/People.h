#pragma once

/// Numbers for people and their work. The tables, the server and the minds all use the same ones.
namespace people {

enum Type { customer = 0, clerk = 1, passerBy = 2, noticeNpc = 4 };

enum Job { noJob = 0, hairStylist = 1, makeupArtist = 2, nailArtist = 3, shopClerk = 4, therapist = 5 };

enum Sex { woman = 0, man = 1, both = 2 };

/// The steps of a service. The first ten are also kinds of licences.
enum Step {
  cut = 0,
  perm = 1,
  dye = 2,
  nail = 3,
  makeup = 4,
  massage = 5,
  tanning = 6,
  footcare = 7,
  spa = 8,
  henna = 9,
  shampoo = 11,
  dry = 12,
  finished = 50,
  noStep = 100
};

/// What the shop master brings to waiting customers.
enum Item { coffee = 1, magazine = 2, cookie = 3 };

/// What a clerk tells the customer.
enum Notice { clerkIsHere = 5, clerkIsReady = 7, clerkIsDone = 10 };

/// What a customer tells the clerk when something goes wrong.
enum Alert { accident = 1, failure = 2, recovery = 3 };

/// How good the player's advice was.
enum Advice { goodAdvice = 1, fairAdvice = 2, badAdvice = 3 };

/// What a person is doing. Balloons, taps and other people depend on it.
enum Work {
  AI_WAIT = 0,
  AI_NEED_WORK = 1,
  AI_READY_WORK = 2,
  AI_SELECT_WORK = 3,
  AI_MOVETO_GUEST = 4,
  AI_MOVETO_GUEST_DONE = 5,
  AI_MOVETO_SITSIDE = 6,
  AI_MOVETO_SITSIDE_DONE = 7,
  AI_DOING_WORK = 9,
  AI_DOING_WORK_END = 10,
  AI_WORK_END_MOVE = 11,
  AI_NORMAL_WAIT = 12,
  AI_ITEM_SERV_CALL = 13,
  AI_ITEM_SERV_WAIT = 14,
  AI_ITEM_SERV_DOING = 15,
  AI_SERV_WAIT = 16,
  AI_SERV_MOVE = 17,
  AI_SERV_MOVE_DONE = 18,
  AI_SERV_DOING = 20,
  AI_ADVICE_WAIT = 21,
  AI_ADVICE_DOING = 22,
  AI_ADVICE_DONE = 23,
  AI_ALERT_WORK = 24,
  AI_ALERT_CALL = 25,
  AI_ALERT_WAIT = 26,
  AI_ALERT_DOING = 27,
  AI_ALERT_DONE = 28,
  AI_COLLECT_WAIT = 29,
  AI_COLLECT_REQUEST = 30,
  AI_SERV_END = 31,
  AI_SERV_END_WAIT = 32,
  AI_SERV_END_OUT = 33,
  AI_PASSERBY_WALK = 34,
  AI_PASSERBY_SHOPFRONT = 35,
  AI_PASSERBY_PAST = 36,
  AI_ITEM_CALL_ACCEPT = 37,
};

}  // namespace people
