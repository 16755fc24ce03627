#include "modes/championship/scene/ChampionshipBottomTabUI.h"

#include "runtime/object/Reflect.h"
#include "texts/ChampionshipScene.h"
#include "ui/widgets/UnitTabListUI.h"

COMPONENT(ChampionshipBottomTabUI)

Ref<ChampionshipBottomTabUI> ChampionshipBottomTabUI::Load(const Ref<SceneObject>& parent) {
    constexpr int bar = 2017;
    return MakeUI<ChampionshipBottomTabUI>(parent, UIResc(bar));
}

void ChampionshipBottomTabUI::Init() {
    constexpr int most = 5;
    uiTabs.assign(most, {});
    for (auto& tab : uiTabs) tab.active = false;
    tabs->Init(most, uiTabs);
}

void ChampionshipBottomTabUI::Set(int index, ChampionshipSubSceneType type, bool isSelected) {
    if (size_t(index) >= uiTabs.size()) return;
    auto& tab = uiTabs[size_t(index)];
    tab.titleStringTID = type < ChampionshipSubSceneType::OfficialLobby ? Texts::customCups : Texts::officialCups;
    tab.index = +type;
    tab.active = true;
    tab.onClickIndex = Bind(this, &ChampionshipBottomTabUI::OnClickTab);
    const int chosen = isSelected ? index : tabs->selected();
    tabs->SetData(uiTabs);
    tabs->Adjust(chosen);
}

void ChampionshipBottomTabUI::SetSelect(ChampionshipSubSceneType type) {
    auto tab = std::ranges::find(uiTabs, +type, &UnitTabUI::SetInfo::index);
    if (tab != uiTabs.end()) tabs->Adjust(int(tab - uiTabs.begin()));
}

void ChampionshipBottomTabUI::OnClickTab(int subSceneType) {
    SetSelect(ChampionshipSubSceneType(subSceneType));
    onClickTab(ChampionshipSubSceneType(subSceneType));
}
