#pragma once

class TableRow;
struct Neighbour;
struct Player;

// Part-time jobs, by their rows. A grade is 1 to 5.

/// Once he has learnt the first licence of its set.
bool isOpen(const TableRow& job, const Player& owner);
/// It rises with each licence of the job's set.
int gradeOf(const TableRow& job, const Player& owner);
/// Neighbours are the better at it the further they have come.
int gradeOf(const TableRow& job, const Neighbour& owner);
int payOf(const TableRow& job, int grade);

/// One of the player's friends asks him for it.
void wantJob(const TableRow& job, Player& owner);
/// The same for each of his jobs that nobody wants just now: who was refused is followed by another.
void wantJobs(Player& owner);
