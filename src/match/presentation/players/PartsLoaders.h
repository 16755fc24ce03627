#pragma once
#include <functional>
#include <span>
#include <utility>

#include "match/presentation/players/PartsLists.h"

// Each call loads as many entries as it is asked for, and the next goes on from there: a loading page keeps moving.
namespace ResourceCaching {
// How far a list has been gone through. Another list is begun at its start.
class ListPlace {
public:
    template <class T>
    std::span<const T> Next(const std::vector<T>& list, int count) {
        if (lastList != &list) {
            lastList = &list;
            index = 0;
        }
        size_t first = std::min(index, list.size());
        index = std::min(first + size_t(std::max(count, 0)), list.size());
        return std::span(list).subspan(first, index - first);
    }

private:
    const void* lastList = nullptr;
    size_t index = 0;
};

// What all players share.
class BasicUnitResc {
public:
    void Add(std::function<void()> load) { list.push_back(std::move(load)); }
    void AddDefaultModelObject();
    void AddDefaultModelAnimation();  // an entry for each animator, with all stances and deliveries
    void AddDirectingAnimation();     // what the cuts show

    size_t count() const { return list.size(); }
    void Load(int loadCount);

private:
    std::vector<std::function<void()>> list;
    ListPlace place;
};

class PartsItemResc {
public:
    void Load(const PartsItemSRCs& src, int loadCount);

private:
    ListPlace place;
};

class PartsRTTxResc {
public:
    void Build(const PartsRTTxSRCs& src, int buildCount);

private:
    ListPlace place;
};
}  // namespace ResourceCaching
