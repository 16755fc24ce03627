#pragma once
#include "facts/lobby/DashBoardManager.h"
#include "ui/UIBase.h"

class Text;

// How an account did in the last official championship.
class DashBoardChampionshipRecordUI : public UIBase {
public:
    using ChampionShipInfo = DashBoardManager::ChampionShipInfo;

    void Apply(const ChampionShipInfo& info);

    static std::string DateText(const ChampionShipInfo& info);
    static std::string PreliminaryText(const ChampionShipInfo& info);
    static std::string ResultText(const ChampionShipInfo& info);

private:
    static std::string StateText(const ChampionShipInfo& info);

    Ref<Text> label_Date, label_ChampionshipTitle, label_PreliminaryRank, label_Result;

    FIELDS(UIBase, label_Date, label_ChampionshipTitle, label_PreliminaryRank, label_Result)
};
