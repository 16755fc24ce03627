#pragma once
#include "club/scene/MyClubSubScene.h"
#include "ui/UIBase.h"

class TabFrameUI;

// The five tabs of team management, of training and of the auction house.
class MyClubSubTabUI : public UIBase {
public:
    // The places that share their tabs with this one, from left to right; none when it stands alone.
    static std::vector<MyClubSubScene::Type> GetSubSceneTypeList(MyClubSubScene::Type type);

    void Init() override;
    void Apply(MyClubSubScene::Type current);  // hidden for a place without tabs

    Action<MyClubSubScene::Type> onClickTab;

private:
    static bool EntryException(MyClubSubScene::Type type);  // tells why the player can't go there
    void Describe(const std::vector<MyClubSubScene::Type>& types);
    void OnClickTab(int type);

    Ref<TabFrameUI> tabFrameUI;
    std::vector<MyClubSubScene::Type> shownTypes;
    MyClubSubScene::Type currentType{};

    FIELDS(UIBase, tabFrameUI)
};
