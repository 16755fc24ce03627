#include "runtime/sound/Tape.h"

#include <algorithm>
#include <cmath>
#include <filesystem>
#include <iomanip>

#include "runtime/base/Error.h"
#include "runtime/sound/Mixer.h"

namespace {
// The head of a WAV file, as it lies on the disk.
struct WavHead {
    char riff[4] = {'R', 'I', 'F', 'F'};
    uint32_t rest = 0;
    char wave[8] = {'W', 'A', 'V', 'E', 'f', 'm', 't', ' '};
    uint32_t formatSize = 16;
    uint16_t kind = 1, channels = 2;
    uint32_t rate = Mixer::rate, bytesPerSecond = Mixer::rate * 4;
    uint16_t bytesPerFrame = 4, bits = 16;
    char data[4] = {'d', 'a', 't', 'a'};
    uint32_t size = 0;
};
static_assert(sizeof(WavHead) == 44);

double SecondsOf(int64_t frames) { return double(frames) / Mixer::rate; }
}  // namespace

Tape::Tape(const std::string& path, std::vector<std::string> words) : path(path), words(std::move(words)) {
    if (auto folder = std::filesystem::path(path).parent_path(); !folder.empty())
        std::filesystem::create_directories(folder);
    wav.open(path, std::ios::binary);
    if (!wav) throw Error("nothing can be written to " + path);
    WriteHead();
}

Tape::~Tape() {
    if (!wav.is_open()) return;  // it was moved elsewhere
    WriteHead();
    WriteNotes();
}

bool Tape::isWanted(const std::string& clip) const {
    return words.empty() || std::ranges::any_of(words, [&](auto& word) { return clip.find(word) != clip.npos; });
}

void Tape::Hear(size_t voice, uint32_t round, const std::string& clip, std::span<const Frame> sound) {
    const auto first = std::ranges::find_if(sound, [](Frame frame) { return frame != Frame{}; });
    if (!isWanted(clip) || first == sound.end()) return;
    std::ranges::transform(block, sound, block.begin(), std::plus());
    auto [known, isNew] = latest.emplace(voice, notes.size());
    if (isNew || notes[known->second].round != round) {
        known->second = notes.size();
        notes.push_back({round, clip, written + (first - sound.begin())});
    }
    notes[known->second].ended = written + int64_t(sound.size());
}

void Tape::EndBlock() {
    limiter.Apply(block);
    samples.clear();
    for (Frame frame : block)
        for (float side : {frame.left, frame.right}) samples.push_back(int16_t(std::lround(side * 32767)));
    wav.write(reinterpret_cast<const char*>(samples.data()), std::streamsize(samples.size() * sizeof(int16_t)));
    written += int64_t(block.size());
}

// At first of an empty file; at the end again, when its length is known.
void Tape::WriteHead() {
    WavHead head;
    head.size = uint32_t(written * head.bytesPerFrame);
    head.rest = head.size + sizeof head - 8;
    wav.seekp(0);
    wav.write(reinterpret_cast<const char*>(&head), sizeof head);
}

void Tape::WriteNotes() const {
    std::ofstream list(std::filesystem::path(path).replace_extension(".txt"));
    list << std::fixed << std::setprecision(2);
    for (const Note& note : notes)
        list << std::setw(8) << SecondsOf(note.began) << std::setw(9) << SecondsOf(note.ended) << "  " << note.clip
             << '\n';
}
