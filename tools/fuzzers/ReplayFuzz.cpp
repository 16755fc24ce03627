// Whatever a replay file holds, reading it ends, and what it yields can be written and read again. tools/fuzz builds
// it.
#include <cstdlib>

#include "match/replay/ClipText.h"

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    const std::string_view text(reinterpret_cast<const char*>(data), size);
    std::vector<Shared<Replay::Clip>> clips, again;
    Replay::ReadClips(clips, text);
    std::string sound;
    for (const auto& clip : clips) sound += Replay::WriteClip(*clip);
    // The clips before some damage are not harmed by it.
    if (Replay::ReadClips(again, sound + "7,").empty() || again.size() != clips.size()) std::abort();
    return 0;
}
