#pragma once
#include <sqlite3.h>

#include <optional>

// SQLite writes a log into whatever file lies in that place by now, and would make one club of two. So a log and its
// file know each other by a mark. Each log begins with a new one, which comes into the file with all else that the log
// holds, and with the one that the file has until then.
namespace Service::StoreMark {
std::optional<int> OfFile(sqlite3* database);  // whatever its log holds. None when it can't be read
bool isKnown(sqlite3* database);               // to the log. So it is where there is none
// Once the file has the newest one. False when the next can't begin yet: the disk is full, or somebody reads the file.
bool Renew(sqlite3* database);
// As long as a file is open its mark is turned on by one. So no copy from before is taken for it.
void Turn(sqlite3* database);
// Whether the log began with the file of which this is such a copy, or had begun when it was made.
bool isOfCopy(sqlite3* database);
}  // namespace Service::StoreMark
