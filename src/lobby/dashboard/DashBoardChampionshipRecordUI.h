#pragma once
#include "lobby/dashboard/DashBoardManager.h"
#include "ui/controls/PageTrigger.h"

class Text;

// How an account did in the last official championship, if it took part in one.
class DashBoardChampionshipRecordUI : public PageUnit {
public:
    using ChampionShipInfo = DashBoardManager::ChampionShipInfo;

    using PageUnit::Apply;
    void Apply() override;

    static std::string DateText(const ChampionShipInfo& info);
    static std::string PreliminaryText(const ChampionShipInfo& info);
    static std::string ResultText(const ChampionShipInfo& info);

private:
    static std::string StateText(const ChampionShipInfo& info);

    Ref<Text> label_Date, label_ChampionshipTitle, label_PreliminaryRank, label_Result;

    Ref<SceneObject> go_Record, go_Empty;

    FIELDS(PageUnit, label_Date, label_ChampionshipTitle, label_PreliminaryRank, label_Result, go_Record, go_Empty)
};
