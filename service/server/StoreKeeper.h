#pragma once
#include <optional>
#include <string>

#include "runtime/base/Copies.h"
#include "service/server/Store.h"

namespace Service {
// Looks after the store's file while nobody plays on it.
class StoreKeeper {
public:
    explicit StoreKeeper(std::string path) : path(std::move(path)), copies(this->path) {}

    // Reads all of the store, and puts a copy of a good one aside. Damage that has cost no row is mended; of any other
    // the player must hear, so it throws.
    void Check() const;
    // Puts the last good copy in the place of a damaged store, or what can still be read of it when there is no copy.
    // The damaged one is kept beside it.
    void GoBack() const;

private:
    std::optional<Copies::Copy> LastGood() const;
    void Replace(const std::string& by) const;

    std::string path;
    Copies copies;
};
}  // namespace Service
