#pragma once

class TableRow;
struct Neighbour;
struct Player;

// Part-time jobs, which friends do for each other. `job` is a row of the table Trainning; grades are 1 to 5.

/// Whether the player can learn the job, which takes at least one licence of the job's set.
bool canLearnJob(const TableRow& job, const Player& owner);
/// The player's grade in the job. It rises with each licence of the job's set.
int gradeOf(const TableRow& job, const Player& owner);
/// A neighbour's grade in the job. It rises with the neighbour's level.
int gradeOf(const TableRow& job, const Neighbour& owner);
int payOf(const TableRow& job, int grade);

/// Adds a request in which one of the player's friends asks for the job.
void addJobRequest(const TableRow& job, Player& owner);
/// Calls addJobRequest() for each of the player's jobs that no friend is asking for. Requests that were refused are
/// replaced in this way.
void addMissingJobRequests(Player& owner);
