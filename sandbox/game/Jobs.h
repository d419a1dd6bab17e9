#pragma once

class TableRow;
struct Neighbour;
struct Player;

// Part-time jobs, which friends do for each other: the owner of a shop learns a job, and then friends can do it
// there. `job` is a row of the table Trainning. It belongs to a set of licences. The grade, from 1 to 5, decides the
// pay.

/// Whether the player owns a licence of the job's set. Without one, the job can't be learnt.
bool canLearnJob(const TableRow& job, const Player& owner);
/// The player's grade in the job. It rises with each licence of the job's set.
int gradeOf(const TableRow& job, const Player& owner);
/// The grade of a neighbour (a simulated player, see Neighbours.h). It rises with the neighbour's level.
int gradeOf(const TableRow& job, const Neighbour& owner);
/// The gold or experience that the job brings at this grade.
int payOf(const TableRow& job, int grade);

/// Adds a request in which one of the player's friends asks for the job.
void addJobRequest(const TableRow& job, Player& owner);
/// Calls addJobRequest() for each of the player's jobs that no friend is asking for. This also replaces requests that
/// the player has refused.
void addMissingJobRequests(Player& owner);
