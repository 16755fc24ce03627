#pragma once
#include "facts/lobby/VIPTables.h"
#include "ui/UIBase.h"

class Text;
class Toggle;
class UnitPoolUI;

// A pass and its calendar, week by week: stamped for who holds it, a promise for who doesn't.
class VIPViewBoxUI : public UIBase {
public:
    struct SetInfo {
        int tID = 0;
        int todayStep = 0;
        bool isVIP = false;
        bool isAnimation = false;  // today's stamp is new
        std::vector<int> lstRewardDays;
    };

    static void Open(int vipTID, bool isVIP);  // a holder's opens with the service's answer
    static Ref<VIPViewBoxUI> Active(const SetInfo& setInfo);

    void Init() override;
    void OnBackKey() override { OnClickClose(); }

private:
    void Apply(const SetInfo& setInfo);
    void ApplyTabs();
    void ApplyCalendar();
    void ApplyProbButton();
    void OnTabValueChange(bool on);
    void OnClickProb();
    void OnClickGoods();
    void OnClickClose();

    std::vector<Ref<Toggle>> toggle_Tabs;
    Ref<UnitPoolUI> unit_Days;
    Ref<SceneObject> go_ShopGroup, go_ViewGroup, go_CardProbButton;
    Ref<Text> label_PackName, label_PackDesc, label_Progress;
    SetInfo mSetInfo;
    Row<UserVIPData> tblData;
    int selTabIDx = 0;
    int probItemTID = 0;  // the first of its gifts that has odds

    FIELDS(UIBase, toggle_Tabs, unit_Days, go_ShopGroup, go_ViewGroup, go_CardProbButton, label_PackName,
           label_PackDesc, label_Progress)
    METHODS(OnTabValueChange, OnClickProb, OnClickGoods, OnClickClose)
};
