#pragma once
#include <array>

#include "cards/items/ItemTBL.h"
#include "facts/match/PlayModuleType.h"
#include "facts/match/SetInfo.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class GameCountUI;
class PlayChoiceUI;
class Text;
class ToolTipUI;
class UnitItemUI;

// Asks how the season's next game is to be played: by hand, watched, or at once for a ticket. Of the last two it asks
// how many in a row.
class MyClubSeasonSimulationBoxUI : public UIBase {
public:
    struct SetInfo {
        Match::PlayType playType = Match::PlayType::Play;
        int playCount = 0;
        Match::PlayStyle playStyle = Match::PlayStyle::All;
        ItemEffectType itemType = ItemEffectType::None;  // the ticket
        int64_t itemCount = 0;                           // how many of it he has: the box finds that out
        bool isEvent = false;                            // a single game that takes no ticket
        Action<const SetInfo&> onMatchStat;
    };

    static SetInfo GetSetInfo();  // as it was left
    static Ref<MyClubSeasonSimulationBoxUI> Open(const SetInfo& setInfo);
    static void Close();

    void OnBackKey() override { SetActive(false); }

private:
    void Apply(const SetInfo& setInfo);
    void ShowMode(Match::PlayType type);
    void ShowSettings();
    void ShowTicket();

    void OnClickMode(Match::PlayType type);
    void OnClickSetting(int slot);
    void OnClickStep();
    void OnClickOK();
    void OnClickCancel();
    void OnClickClose();

    SetInfo mSetInfo;

    std::array<Ref<PlayChoiceUI>, 3> uiMode, uiSetting;
    Ref<SceneObject> obj_Setting, obj_Item;
    Ref<UnitItemUI> uiItem;
    Ref<Text> txt_Desc, txt_count, txt_Setting;
    Ref<ToolTipUI> uiToolTip;
    Ref<GameCountUI> sliderUI;

    FIELDS(UIBase, uiMode, uiSetting, obj_Setting, obj_Item, uiItem, txt_Desc, txt_count, txt_Setting, uiToolTip,
           sliderUI)
    METHODS(OnClickMode, OnClickSetting, OnClickStep, OnClickOK, OnClickCancel, OnClickClose)
};
