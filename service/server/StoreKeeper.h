#pragma once
#include <optional>
#include <string>

#include "runtime/base/Copies.h"
#include "service/server/Store.h"

namespace Service {
// Looks after the store's file while nobody plays on it.
class StoreKeeper {
public:
    explicit StoreKeeper(std::string path)
        : path(std::move(path)),
          copies(this->path),
          replaced(this->path + ".replaced"),
          unchosen(this->path + ".unchosen") {}

    // Reads all of the store, and puts a copy of a good one aside. Damage that has cost no row is mended; of any other
    // the player must hear, so it throws. So it does when another file took the store's place while it was open, or
    // after the service was killed.
    void Check() const;
    // Puts the last good copy in the place of a damaged store, or what can still be read of it when there is no copy.
    // The damaged one is kept beside it. What another file took the place of comes back, and that file is kept.
    void GoBack() const;
    // Leaves the file that took the store's place where it is.
    void GoOn() const;

private:
    bool isGone() const;
    void PutOtherLogAside() const;
    void AddToLastCopy(const std::string& log) const;
    std::optional<Copies::Copy> LastGood() const;
    std::optional<Copies::Copy> Replaced() const;
    void TakeBack(const Copies::Copy& copy) const;
    void Replace(const std::string& by) const;

    std::string path;
    // What was replaced waits for the player's answer. What he doesn't choose stays, and isn't offered again.
    Copies copies, replaced, unchosen;
};
}  // namespace Service
