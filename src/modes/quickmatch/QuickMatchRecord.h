#pragma once

namespace QuickMatch {
// How an account did in one kind of quick match.
struct Record {
    int win = 0, lose = 0, draw = 0;
};
}  // namespace QuickMatch
