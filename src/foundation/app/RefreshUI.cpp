#include "foundation/app/RefreshUI.h"

#include <algorithm>

#include "foundation/app/AppData.h"

static const bool endsWithTheData = AppData::Add("RefreshUI", {.destroy = RefreshUI::Clear});

void RefreshUI::Add(Action<> action, RefreshKey key, int uid) { Inst().dics[key].push_back({uid, std::move(action)}); }

bool RefreshUI::Listen(RefreshKey key, void (*act)()) {
    Inst().listeners[key].push_back(act);
    return true;
}

void RefreshUI::Refresh(RefreshKey key) {
    for (auto act : Inst().listeners[key]) act();
    auto& dics = Inst().dics;
    // A callback may register more, which have their turn too, or remove the whole key.
    for (size_t i = 0;; ++i) {
        auto found = dics.find(key);
        if (found == dics.end() || i >= found->second.size()) return;
        auto action = found->second[i].action;
        action();
    }
}

void RefreshUI::Refresh(RefreshKey key, int uid) {
    auto found = Inst().dics.find(key);
    if (found == Inst().dics.end()) return;
    auto data = std::ranges::find(found->second, uid, &RefreshUIData::UID);
    if (data == found->second.end()) return;
    auto action = data->action;
    action();
}

void RefreshUI::Remove(RefreshKey key) { Inst().dics.erase(key); }

void RefreshUI::Remove(RefreshKey key, int uid) {
    auto found = Inst().dics.find(key);
    if (found == Inst().dics.end()) return;
    auto data = std::ranges::find(found->second, uid, &RefreshUIData::UID);
    if (data != found->second.end()) found->second.erase(data);
}
