#pragma once
#include <optional>
#include <string>

#include "facts/match/ReplayFile.h"
#include "match/replay/ReplayData.h"
#include "runtime/base/Files.h"

// The plays of a match in a file, so that they are still there when it is left and taken up again. There is one file
// for each account and kind of match, and the next new match of that kind starts it afresh. Whatever goes wrong with it
// is logged, and costs plays but never the match.
namespace ReplayStream {
inline constexpr std::string_view Version = "1.0.0";  // of the clips

// False when nothing can be written there.
bool Open(const DataCenter::ReplayData& record);  // empties the file
// At the end of the file, which the first play opens.
bool Write(std::optional<Files::Appender>& file, const std::string& path, const Replay::Clip& clip);
// Adds the plays of the file. False when there is none, some were lost, or all of them are another version's: the file
// needs to be written anew.
bool Read(DataCenter::ReplayData& record);
}  // namespace ReplayStream
