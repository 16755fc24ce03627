#pragma once
#include <string>
#include <vector>

#include "runtime/base/Clock.h"
#include "runtime/base/Dates.h"

// Earlier copies of one file, in the folder "copies" beside it. The older they are, the fewer are kept: the last three,
// and one each of about a day, some days, a week, two weeks and a month ago.
class Copies {
public:
    struct Copy {
        int number = 0;  // a clock may be wrong, so the highest is the newest
        DateTime made;   // UTC
        std::string path;
    };

    explicit Copies(const std::string& file);

    std::vector<Copy> All() const;  // the newest first
    // Adds one, which `write` makes at the path that it is given, and forgets those that are too many by now. It counts
    // once it is whole. Throws when it can't be written, and then leaves nothing on the disk, which may be full.
    template <class Write>
    void Add(const Write& write, DateTime made = Clock::UtcNow()) const {
        const std::string path = Begin(made);
        try {
            write(path);
        } catch (...) {
            RemoveUnfinished();
            throw;
        }
        Finish(path);
    }
    // Moves a copy that another name has had in among these, with its date.
    void Take(const Copy& copy) const;

private:
    std::string Next(DateTime made) const;
    std::string Begin(DateTime made) const;
    void RemoveUnfinished() const;
    void Finish(const std::string& path) const;
    void Thin() const;

    std::string folder, name;
};
