#pragma once
#include "facts/quickmatch/QuickMatchOptionTables.h"
#include "ui/widgets/UnitChoiceUI.h"
#include "ui/widgets/UnitPoolUI.h"

// The ground, the weather and the time of day. They become the match's when the player applies them.
class QuickMatchSettingUI : public UIBase {
public:
    static void Open(Action<> onApplied);
    void OnBackKey() override;

private:
    // A row of choices that stand for option rows.
    class Sky : public Record {
    public:
        template <class Options, class Settings>
        void Fill(int currentTID, bool includeRandom);

        std::vector<Ref<UnitChoiceUI>> toggles;
        int optionTID = 0;

    private:
        void Select(int wantedTID);

        std::vector<int> optionTIDs;

        FIELDS(Record, toggles)
    };

    void SetStadiumList();
    void SelectStadium(int index);
    void OnClickApply();
    void OnClickCancel() { Shuts(); }

    Sky weather, time;
    Ref<UnitPoolUI> pool_Stadium;
    std::vector<Row<QuickMatchStadiumOptionData>> stadiums;  // as they are listed
    int stadiumIndex = -1;
    Action<> onApplied;

    FIELDS(UIBase, weather, time, pool_Stadium)
    METHODS(OnClickApply, OnClickCancel)
};
