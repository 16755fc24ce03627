/*
 * Keeps the banner pictures in the order they were added, with idx equal to the position. A
 * pointer from Get holds until the next Add, which may move the elements.
 */
#pragma once
#include <string>
#include <vector>

#include "foundation/Singleton.h"

// A picture of the lobby's banner strip.
struct BannerBase {
    int idx = 0;
    std::string rescName;
};

class BannerManager : public Singleton<BannerManager> {
public:
    int Count() const { return int(banners.size()); }
    void Add(std::string rescName) { banners.push_back({Count(), std::move(rescName)}); }
    const BannerBase* Get(int index) const { return index >= 0 && index < Count() ? &banners[size_t(index)] : nullptr; }

private:
    std::vector<BannerBase> banners;
};
