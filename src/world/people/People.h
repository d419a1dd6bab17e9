#pragma once

/// Numbers for people and their work. The tables and the server use many of them, too.
namespace people {

/// `noticeNpc` is somebody who walks up and down the street with a notice about an event.
enum Type { customer = 0, clerk = 1, passerBy = 2, noticeNpc = 4 };

/// A therapist does body care: massages, tanning, foot care, spa and henna. The shop master can do every job.
enum Job { noJob = 0, hairStylist = 1, makeupArtist = 2, nailArtist = 3, shopMasterJob = 4, therapist = 5 };

/// `both` is for licences with which a clerk can serve women and men.
enum Sex { woman = 0, man = 1, both = 2 };

/// The steps of a service. For example, a perm consists of cut, perm, shampoo and dry. The first ten numbers are also
/// the kinds of licences.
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
  finished = 50,  // the last step has ended
  noStep = 100    // none of these, for example before the service
};

/// What the shop master brings to waiting customers.
enum Item { coffee = 1, magazine = 2, cookie = 3 };

enum Notice { clerkIsHere = 5, clerkIsReady = 7, clerkIsDone = 10 };

/// What a customer tells the clerk when something goes wrong: an accident has happened, the player hasn't helped in
/// time, or the service can go on.
enum Alert { accident = 1, failure = 2, recovery = 3 };

enum Advice { goodAdvice = 1, fairAdvice = 2, badAdvice = 3 };

/// What a person is doing. Balloons, taps and other people depend on it. "Item" stands for coffee, a magazine or a
/// cookie, "alert" for an accident during a service.
enum Work {
  AI_WAIT = 0,                 // nothing in particular
  AI_NEED_WORK = 1,            // a clerk asks the player for work
  AI_READY_WORK = 2,           // a clerk is ready for the next customer
  AI_SELECT_WORK = 3,          // a clerk has got new work and prepares for it
  AI_MOVETO_GUEST = 4,         // a clerk walks to the waiting customer
  AI_MOVETO_GUEST_DONE = 5,    // the clerk has arrived there
  AI_MOVETO_SITSIDE = 6,       // a clerk walks to the furniture for the service
  AI_MOVETO_SITSIDE_DONE = 7,  // the clerk has arrived there
  AI_DOING_WORK = 9,           // a clerk serves a customer
  AI_DOING_WORK_END = 10,      // a clerk has finished serving
  AI_WORK_END_MOVE = 11,       // a clerk walks away after work
  AI_NORMAL_WAIT = 12,         // a customer waits, because the next step can't begin yet
  AI_ITEM_SERV_CALL = 13,      // a customer asks the player for an item
  AI_ITEM_SERV_WAIT = 14,      // a customer waits for the shop master to bring the item
  AI_ITEM_SERV_DOING = 15,     // a customer enjoys the item
  AI_SERV_WAIT = 16,           // a customer has chosen a service and waits for the clerk
  AI_SERV_MOVE = 17,           // a customer goes to the furniture for the service
  AI_SERV_MOVE_DONE = 18,      // a customer sits there and waits for the clerk
  AI_SERV_DOING = 20,          // a customer is served
  AI_ADVICE_WAIT = 21,         // a customer asks the player for advice
  AI_ADVICE_DOING = 22,        // the player is choosing the advice
  AI_ADVICE_DONE = 23,         // the advice was given or missed
  AI_ALERT_WORK = 24,          // a clerk reacts to an accident, or works again after it
  AI_ALERT_CALL = 25,          // an accident will happen to this customer soon
  AI_ALERT_WAIT = 26,          // a customer needs the player's help after an accident
  AI_ALERT_DOING = 27,         // a customer is disappointed, because nobody has helped
  AI_ALERT_DONE = 28,          // the accident is over
  AI_COLLECT_WAIT = 29,        // a clerk has experience that the player can collect
  AI_COLLECT_REQUEST = 30,     // the player has tapped it, and the server is asked for it
  AI_SERV_END = 31,            // the last step of the service has ended
  AI_SERV_END_WAIT = 32,       // a customer has finished a step of the service
  AI_SERV_END_OUT = 33,        // a customer leaves after the service
  AI_PASSERBY_WALK = 34,       // a passer-by walks along the street
  AI_PASSERBY_SHOPFRONT = 35,  // a passer-by is in front of the shop
  AI_PASSERBY_PAST = 36,       // a passer-by has passed the shop
  AI_ITEM_CALL_ACCEPT = 37,    // the shop master brings an item to a customer
};

}  // namespace people
