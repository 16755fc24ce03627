#pragma once
#include <vector>

#include "foundation/Singleton.h"
#include "runtime/object/Ref.h"

class GameNotiIconUI;

// Keeps the dots on all buttons up to date.
class GameNotiIconUIManager : public Singleton<GameNotiIconUIManager> {
public:
    void AddNotiIcon(const Ref<GameNotiIconUI>& icon) { iconUIs.push_back(icon); }
    static void Refresh();

private:
    std::vector<Ref<GameNotiIconUI>> iconUIs;
};
