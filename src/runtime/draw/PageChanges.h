#pragma once
#include <cstdint>
#include <vector>

#include "runtime/base/Math.h"

class DrawList;

// Finds where a page of the interface looks different from the one before it. The page is divided into fields, and each
// knows by a number what lies on it.
class PageChanges {
public:
    // A few boxes of whole fields, in pixels; none when both look the same.
    const std::vector<Box>& Find(const DrawList& page, IntPair size);
    void Forget() { size = IntPair(0); }  // everything will be new

private:
    void Look(const DrawList& page);
    void Lay(const Box& onto, uint64_t look, bool isNew);
    void Compare();

    IntPair size{0}, fields{0};  // of the page, in pixels and in fields
    std::vector<uint64_t> looks, formerLooks;
    std::vector<char> changed;
    std::vector<Box> boxes;
};
