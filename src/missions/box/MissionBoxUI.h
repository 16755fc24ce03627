#pragma once
#include <array>
#include <functional>

#include "missions/box/MissionUI.h"
#include "runtime/base/Enum.h"
#include "runtime/object/Signal.h"

class PopupFrameUI;
class TabFrameUI;

// The player's missions, a tab for each kind. It holds none of them: the tabs read MissionManager. Each tells in its
// own file how it is made, and which fact it shows:
//
//     static const bool added = MissionBoxUI::AddTab(MissionTab::Repeated, {"RepeatMissionUI",
//     &RepeatMission::changed});
class MissionBoxUI : public UIBase {
public:
    NESTED_ENUM(MissionTab, Repeated, Growth, Achievement, HOF)
    struct SetInfo {
        MissionTab currentTab = MissionTab::Repeated;
        int subTab = 0;  // the term, counted from 0, or the growth season
    };
    struct Tab {
        struct SubTab {
            int titleID = 0;
            std::function<void()> onClick;
        };

        std::string templateName;  // in the package Mission
        const Signal* changed = nullptr;
        // Asks the service for what the tab shows: it appears when that has changed. Without one, at once.
        std::function<void()> request = {};
        std::vector<SubTab> subTabs = {};  // they lie over the upper 44 of its page
    };

    static bool AddTab(MissionTab missionTab, Tab tab);

    static void Open(SetInfo setInfo);
    static void Close();
    static bool IsActive();
    template <class T = MissionUI>
    static Ref<T> GetUI(MissionTab missionTab) {
        auto tab = FindTab(missionTab);
        return tab ? tab->object().Get<T>() : Ref<T>();
    }
    static SetInfo GetSetInfo();

    void Init() override;
    bool Shuts() override;

private:
    static constexpr size_t tabCount = 4;

    static Ref<MissionUI> FindTab(MissionTab missionTab);
    void MakeTab(MissionTab missionTab);
    void Apply();
    void Refresh(MissionTab missionTab);  // nothing unless the player is looking at that tab
    void RefreshUI();
    void InActiveTabs();
    void OnClickTab(int index);
    void OnClickClose();

    Ref<PopupFrameUI> popupFrameUI;
    Ref<TabFrameUI> tabFrameUI;
    Ref<SceneObject> go_Page;
    std::array<Ref<MissionUI>, tabCount> tabUIs;
    Ref<MissionUI> currentTabUI;
    SetInfo setInfo;

    FIELDS(UIBase, popupFrameUI, tabFrameUI, go_Page)
    METHODS(OnClickClose)
};
