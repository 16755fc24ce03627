#pragma once
#include <fstream>
#include <map>
#include <string>
#include <vector>

#include "runtime/sound/Limiter.h"

// A recording of what a player would hear, as a WAV file, and beside it a text that tells when each sound was heard.
class Tape {
public:
    // With words, only the sounds are heard whose paths have one of them.
    Tape(const std::string& path, std::vector<std::string> words);
    Tape(Tape&&) = default;
    Tape& operator=(Tape&&) = default;
    ~Tape();

    // It is recorded in blocks, to which each voice adds its sound. A new `round` of a voice is another sound.
    void BeginBlock(size_t frames) { block.assign(frames, {}); }
    void Hear(size_t voice, uint32_t round, const std::string& clip, std::span<const Frame> sound);
    void EndBlock();

private:
    struct Note {
        uint32_t round = 0;
        std::string clip;
        int64_t began = 0, ended = 0;  // in frames
    };
    bool isWanted(const std::string& clip) const;
    void WriteHead();
    void WriteNotes() const;

    std::string path;
    std::vector<std::string> words;
    std::ofstream wav;
    std::vector<Note> notes;
    std::map<size_t, size_t> latest;  // note of each voice
    std::vector<Frame> block;
    std::vector<int16_t> samples;
    Limiter limiter;
    int64_t written = 0;  // frames
};
