/*
 * Packs rectangles onto pages, the tallest first. For each page Best tries the widths from 32 to
 * 2048 in powers of two, Fill lays down what fits with the help of a Skyline, and what is left
 * over waits for the next page. The spots follow the order of the rectangles as given, not the
 * order of placing.
 */
#include "tools/pack/Pages.h"

#include <algorithm>
#include <numeric>
#include <optional>

namespace {
// The upper edge of what lies on a page so far: each rectangle goes where it ends lowest.
class Skyline {
public:
    explicit Skyline(int width) : steps_{{0, 0, width}} {}

    std::optional<IntPair> Place(IntPair size) {
        std::optional<size_t> best;
        // The highest top allowed is longestSide - size.y, hence the + 1 for the strict comparison
        // below. Being strict, it also keeps the leftmost of equally low places.
        int bestTop = Pages::longestSide - size.y + 1;
        for (size_t i = 0; i < steps_.size(); ++i)
            if (auto top = TopFrom(i, size.x); top && *top < bestTop) {
                best = i;
                bestTop = *top;
            }
        if (!best) return {};
        IntPair at{steps_[*best].x, bestTop};
        Cover(*best, {at.x, at.y + size.y, size.x});
        height = std::max(height, at.y + size.y);
        return at;
    }

    int height = 0;

private:
    struct Step {
        int x, y, width;
    };

    // How high a rectangle lies whose left side stands on step `i`.
    std::optional<int> TopFrom(size_t i, int width) const {
        int top = 0;
        // A rectangle may span several steps and rests on the highest of them. Running out of
        // steps means that it would stick out on the right.
        for (; width > 0; width -= steps_[i].width, ++i) {
            if (i == steps_.size()) return {};
            top = std::max(top, steps_[i].y);
        }
        return top;
    }

    // Take the steps {0, 10, 40} and {40, 0, 24} and a 50×20 rectangle laid at height 10: the
    // first step goes, the second is cut to {50, 0, 14}, and {0, 30, 50} comes in before it. So
    // the steps keep covering the whole width, from left to right and without gaps.
    void Cover(size_t i, Step step) {
        int end = step.x + step.width;
        auto last = steps_.begin() + long(i);
        while (last != steps_.end() && last->x + last->width <= end) ++last;
        if (last != steps_.end() && last->x < end) *last = {end, last->y, last->x + last->width - end};
        steps_.insert(steps_.erase(steps_.begin() + long(i), last), step);
    }

    std::vector<Step> steps_;
};

struct Page {
    IntPair size{0};
    std::vector<std::pair<size_t, IntPair>> placed;
};

Page Fill(int width, const std::vector<size_t>& order, const std::vector<IntPair>& rectangles) {
    Skyline skyline(width);
    Page page;
    for (size_t i : order)
        if (auto at = skyline.Place(rectangles[i])) page.placed.emplace_back(i, *at);
    page.size = {width, skyline.height};
    return page;
}

// The smallest page that takes all, else a full one.
Page Best(const std::vector<size_t>& order, const std::vector<IntPair>& rectangles) {
    Page best;
    for (int width = 32; width <= Pages::longestSide; width *= 2) {
        Page page = Fill(width, order, rectangles);
        bool better =
            page.placed.size() > best.placed.size() ||
            (page.placed.size() == best.placed.size() && page.size.x * page.size.y < best.size.x * best.size.y);
        if (better) best = std::move(page);
    }
    return best;
}
}  // namespace

Pages::Pages(const std::vector<IntPair>& rectangles) : spots(rectangles.size()) {
    std::vector<size_t> left(rectangles.size());
    std::iota(left.begin(), left.end(), 0);
    std::ranges::stable_sort(left, std::greater(),
                             [&](size_t i) { return std::pair(rectangles[i].y, rectangles[i].x); });
    while (!left.empty()) {
        // Places at least one rectangle as long as none is larger than a page; the loop needs that
        // to end.
        Page page = Best(left, rectangles);
        for (auto& [i, at] : page.placed) {
            spots[i] = {sizes.size(), at};
            std::erase(left, i);
        }
        sizes.push_back(page.size);
    }
}
