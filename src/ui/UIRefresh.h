#pragma once
#include <algorithm>
#include <memory>
#include <vector>

#include "runtime/object/Action.h"

// Something to do when news of its type comes; only once, if it says so.
class UIAction {
public:
    UIAction(int type, ::Action<> action, bool isOnlyOne = false)
        : type(type), action(std::move(action)), isOnlyOne(isOnlyOne) {}

    const int type;
    bool isValid() const { return bool(action); }
    void Action() {
        auto running = action;
        if (isOnlyOne) action = nullptr;
        running();
    }

private:
    ::Action<> action;
    bool isOnlyOne;
};

// A screen's own list of them, each kept under a key to take it out by.
class UIRefresh {
public:
    bool Register(int key, std::shared_ptr<UIAction> act) {
        if (!act) return false;
        list.push_back({key, std::move(act)});
        return true;
    }
    void Remove(int key) {
        std::erase_if(list, [key](const VAL& val) { return val.key == key; });
    }
    void Remove() {
        std::erase_if(list, [](const VAL& val) { return !val.act->isValid(); });
    }
    void Clear() { list.clear(); }

    // Those that join during the round hear the next one.
    void Action(int type) {
        for (const VAL& val : std::vector(list))
            if (val.act->type == type && val.act->isValid()) val.act->Action();
    }

private:
    struct VAL {
        int key;
        std::shared_ptr<UIAction> act;
    };
    std::vector<VAL> list;
};
