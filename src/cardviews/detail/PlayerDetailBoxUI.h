#pragma once
#include <array>
#include <optional>

#include "facts/ladder/LadderHistory.h"
#include "runtime/base/Enum.h"
#include "runtime/object/Action.h"
#include "runtime/object/Shared.h"
#include "ui/UIManager.h"

class Button;
class Image;
class PlayerBase;
class PlayerCard_Large;
class TabFrameUI;
class Text;
struct PlayerData;

// All about one card, and where its owner works on it:
//
//     PlayerDetailBoxUI::Open({.isMyPlayer = true, .pBase = card, .onClose = Bind(this, &CardRowUI::Refresh)});
class PlayerDetailBoxUI : public UIManager {
public:
    NESTED_ENUM(UIType, Stat, Training, Mentoring, Record, Max)
    NESTED_ENUM(UIRecordTab, Real, MyClub)

    struct SetInfo {
        bool isMyPlayer = false;
        bool isUseTab = true;  // without tabs only its ratings are shown
        Shared<PlayerBase> pBase;
        int nTeamTID = 0;  // whose mark stands behind the card; by itself that of its own club
        Action<> onClose;
        Action<> onLifted;  // its condition, with an item
        UIType currType = UIType::Stat;
        UIRecordTab recordTab = UIRecordTab::Real;
        std::optional<std::array<MyClub::DetailMyClubRecord, 2>> lstMyClubRec;  // once the service has told them

        bool isAttribute() const;  // the card belongs to a club
        int teamTID() const;
    };

    static SetInfo setInfo();                             // of the box that is open; else a new one
    static Ref<PlayerDetailBoxUI> Open(SetInfo setInfo);  // none without a card
    static void Close();
    static bool IsActive();

    // The club adds the pages on which it works on a card, each in its own file.
    struct Page {
        void (*make)(PlayerDetailBoxUI& box);
        void (*apply)(UIBase& page, const SetInfo& info);
    };
    static bool AddPage(UIType type, Page page);
    template <class T>
    Ref<T> MakePage(UIType type, const char* name) {
        return AddByMake<T>(+type, UIResc("PlayerDetail", name), go_Pages, false, false);
    }
    const SetInfo& shownInfo() const { return mSetInfo; }
    void LeaveTo(int clubSubScene);

    void Init() override;
    bool Shuts() override;

private:
    static Ref<PlayerDetailBoxUI> Shown();
    void Apply(SetInfo info);
    void Refresh();
    void Closed();

    void ShowCard();
    void SetTendency();
    void SetLockButton();
    void SetTeamLogo();
    void SetTabs();
    void ChangePage(UIType page, bool isForce);
    void ApplyPage();
    void MakePages();
    void Listen();

    void OnPressTendency();
    void OnReleaseTendency();
    void OnClickStatKind(const PlayerData* design);
    void OnExpireBuff(int type);
    void OnClickLock();
    void OnClickRecordTab(UIRecordTab tab);

    SetInfo mSetInfo;
    UIType currPage = UIType::Max;

    Ref<PlayerCard_Large> uiCard;
    Ref<Text> text_Name, text_Facts, text_Tendency, text_TendecyDesc;
    Ref<Button> button_Lock;
    Ref<Image> image_TeamLogo, image_Tendency;
    Ref<SceneObject> go_Tendency, go_TendencyDesc, go_Pages;
    Ref<TabFrameUI> tabFrameUI;

    FIELDS(UIManager, uiCard, text_Name, text_Facts, text_Tendency, text_TendecyDesc, button_Lock, image_TeamLogo,
           image_Tendency, go_Tendency, go_TendencyDesc, go_Pages, tabFrameUI)
    METHODS(Closed, OnClickLock, OnPressTendency, OnReleaseTendency)
};
