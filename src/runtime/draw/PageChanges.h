#pragma once
#include <cstdint>
#include <functional>
#include <span>
#include <vector>

#include "runtime/base/Math.h"

class DrawList;
class Texture;

// Finds where a page of the interface looks different from the one before it. The page is divided into fields, and each
// knows by a number what lies on it.
class PageChanges {
public:
    // A few boxes of whole fields, in pixels; none when both look the same. `repainted`: pictures that have changed.
    const std::vector<Box>& Find(const DrawList& page, IntPair size, std::span<const Texture* const> repainted = {});
    // The fields on which something lies, as such boxes.
    const std::vector<Box>& Covered();
    void Forget() { size = IntPair(0); }  // everything will be new

private:
    void Look(const DrawList& page, std::span<const Texture* const> repainted);
    void Lay(const Box& onto, uint64_t look, bool isNew);
    void Collect(const std::function<bool(size_t)>& isWanted);  // fields into boxes

    IntPair size{0}, fields{0};  // of the page, in pixels and in fields
    std::vector<uint64_t> looks, formerLooks;
    std::vector<char> changed;
    std::vector<Box> boxes;
};
