#pragma once
#include "cards/tables/PlayerTBL.h"
#include "runtime/asset/Assets.h"

// Takes all other cards out of the league, until its tables are loaded again.
template <class Test>
void KeepDesigns(Test isKept) {
    std::set<std::string> kept;
    for (auto& design : PlayerTBL::GetDatas())
        if (isKept(design)) kept.insert(std::to_string(design.cardTID));
    std::istringstream all(std::string(*Assets::Find("tables/Player.csv")));
    std::string text;
    for (std::string line; std::getline(all, line);)
        if (kept.contains(line.substr(0, line.find(',')))) text += line + '\n';
    PlayerTBL::Inst().LoadText(text);
}
