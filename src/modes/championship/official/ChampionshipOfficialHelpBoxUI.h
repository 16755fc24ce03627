/*
 * Holds the reply, the round times taken from it and the two tab choices, which together decide
 * what the box shows. Setting curMainTab or curSubIndex alone would leave the screen as it was, so
 * changes go through OnActiveMainTab and OnActiveSubTab, which also redraw. Closing just hides the
 * box.
 */
#pragma once
#include "facts/championship/data/ChampionshipRoom.h"
#include "protocol/packets/OfficialPackets.h"
#include "runtime/base/Enum.h"
#include "ui/UIBase.h"

class Text;
class UnitChoiceUI;

// The rules of an official championship, and when its phases and rounds begin.
class ChampionshipOfficialHelpBoxUI : public UIBase {
public:
    // Each number is also the tab's index in ui_MainTabs, so the two orders have to agree.
    NESTED_ENUM(MainTab, Common, Tryout, Tournament, Max)

    class TimeTableUI : public UIBase {
    public:
        // Also turns the row on, which ShowTimeTable relies on after hiding them all.
        void Apply(const std::string& name, DateTime start, DateTime end, bool isNow);

        Ref<SceneObject> go_Now;
        Ref<Text> label_State, label_Start, label_End;

        FIELDS(UIBase, go_Now, label_State, label_Start, label_End)
    };

    static void Open(int officialID);  // once the service has told them
    static void Open(const Net::A_CHAMP_OFFICIAL_DETAILINFO_RULE& rule);

    void Init() override;
    void OnBackKey() override { OnClickClose(); }

private:
    void OnActiveMainTab(MainTab tab);
    void OnActiveSubTab(int index);
    void ActivePage();
    void ShowBody(const Ref<SceneObject>& body);
    void ShowDesc(int titleID, std::string_view text);
    void ShowTimeTable();
    void ShowPhases();
    void ShowRounds();
    void ShowRoundTime();
    void OnClickClose() { SetActive(false); }

    // Tournament needs three sub tabs, more than the other main tabs.
    std::vector<Ref<UnitChoiceUI>> ui_MainTabs, ui_SubTabs;
    Ref<SceneObject> go_Desc, go_TimeTable, go_RoundTime;
    Ref<Text> label_Title, label_Desc, label_RoundTimeTitle;
    // Its size caps how many phases or rounds are listed.
    std::vector<Ref<TimeTableUI>> ui_TimeTables;
    std::array<Ref<Text>, 4> label_RoundTimes;
    Net::A_CHAMP_OFFICIAL_DETAILINFO_RULE rule;
    Championship::RoomTimeTable rounds;
    MainTab curMainTab = MainTab::Common;
    int curSubIndex = 0;

    FIELDS(UIBase, ui_MainTabs, ui_SubTabs, go_Desc, go_TimeTable, go_RoundTime, label_Title, label_Desc,
           label_RoundTimeTitle, ui_TimeTables, label_RoundTimes)
    METHODS(OnClickClose)
};
