#pragma once

class TableRow;
struct Neighbour;
struct Player;

// Part-time jobs in a friend's shop. The owner of the shop learns a job, and then friends can ask to do it there.
// Each job belongs to a set of licences. The owner has a grade in the job, from 1 to 5, on which the pay depends.
// `job` is a row of the table Trainning.

/// Whether the player owns a licence of the job's set. Without one, the job can't be learnt.
bool canLearnJob(const TableRow& job, const Player& owner);
/// The player's grade in the job. It rises with each licence of the job's set.
int gradeOf(const TableRow& job, const Player& owner);
/// The grade of a neighbour, who is a simulated player (Neighbours.h). It rises with the neighbour's level.
int gradeOf(const TableRow& job, const Neighbour& owner);
/// The gold or experience that the job brings at this grade.
int payOf(const TableRow& job, int grade);

/// Adds a request in which one of the player's friends asks for the job.
void addJobRequest(const TableRow& job, Player& owner);
/// Adds a request for each of the player's jobs that has none, for example because the player has refused it.
void addMissingJobRequests(Player& owner);
