/*
 * Keeps a match's clips in a text file with one header line. Open writes the file anew with all
 * clips, Write appends one, and Read takes them back if the header matches. Exceptions don't leave
 * these three: Try turns them into a warning and false.
 */
#include "match/replay/ReplayStream.h"

#include "match/replay/ClipText.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"
#include "runtime/device/Device.h"

namespace ReplayStream {
namespace {
// 64 << 20 is 67,108,864 bytes.
constexpr size_t largestFile = 64 << 20;  // a match of a hundred innings has less

std::string Header(const DataCenter::ReplayData& record) {
    return Format("[ {0} ],{1},{2},{3},{4}\n", Clock::Now().Text("yyyy-MM-dd-HH-mm-ss"), Device::AppVersion(), Version,
                  +record.gameMode, +record.gameSubMode);
}

// The same, but for the date.
bool HasHeaderOf(const DataCenter::ReplayData& record, std::string_view text) {
    auto afterDate = [](std::string_view lines) {
        const std::string_view line = lines.substr(0, lines.find_first_of("\r\n"));
        // Cuts up to the first comma, which ends the date. Without a comma, find gives npos, and
        // min turns it into an empty rest where substr would throw.
        return line.substr(std::min(line.find(','), line.size()));
    };
    return afterDate(text) == afterDate(Header(record));
}

std::string PathOf(const DataCenter::ReplayData& record) { return FilePath(record.gameMode, record.gameSubMode); }

bool Try(const char* deed, auto work) {
    try {
        work();
        return true;
    } catch (const std::exception& error) {
        Log::Warning(Format("the plays of this match can't be {0}: {1}", deed, error.what()));
        return false;
    }
}
}  // namespace

bool Open(const DataCenter::ReplayData& record) {
    return Try("kept", [&] {
        std::string text = Header(record);
        for (const auto& clip : record.clips) text += Replay::WriteClip(*clip);
        Files::Write(PathOf(record), text);
    });
}

bool Write(std::optional<Files::Appender>& file, const std::string& path, const Replay::Clip& clip) {
    return Try("kept", [&] {
        // Opened with the first clip and then left open in the caller's hands.
        if (!file) file.emplace(path);
        file->Append(Replay::WriteClip(clip));
    });
}

bool Read(DataCenter::ReplayData& record) {
    std::string fault;
    bool isFile = false;
    const bool isRead = Try("read", [&] {
        const auto text = Files::Read(PathOf(record), largestFile);
        isFile = text.has_value();
        if (!isFile) return;
        fault = HasHeaderOf(record, *text)
                    ? Replay::ReadClips(record.clips, std::string_view(*text).substr(text->find('\n') + 1))
                    : "they are another version's, or of other matches";
    });
    if (!fault.empty()) Log::Warning("some plays of this match are lost: " + fault);
    // A file that isn't there gives false without a warning. BeginMatch answers false by writing
    // the file anew.
    return isRead && isFile && fault.empty();
}
}  // namespace ReplayStream
