#include "modes/today/pick/players/Today1PickPlayerSelectUI.h"

#include "modes/today/pick/players/Today1PickPlayerSearchUI.h"
#include "modes/today/pick/players/Today1PickRecommndUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "ui/MainUI.h"

COMPONENT(Today1PickPlayerSelectUI)
POPUP(Today1PickPlayerSelect, 54, Popup::Page, 950, UIResc(14004))

void Today1PickPlayerSelectUI::Init() {
    recommendUI->Init();
    searchUI->Init();
}

void Today1PickPlayerSelectUI::Open(Action<int> onChoice) {
    auto picker = MainUI::Open<Today1PickPlayerSelectUI>(UI::Today1PickPlayerSelect);
    picker->recommendUI->onChoicePlayer = onChoice;
    picker->searchUI->onChoicePlayer = onChoice;
    picker->recommendUI->Apply();
    picker->tab_recommand->SetOn(true);
    picker->ShowTab();
}

void Today1PickPlayerSelectUI::Close() { MainUI::InactiveUI(UI::Today1PickPlayerSelect); }

void Today1PickPlayerSelectUI::ShowTab() {
    const bool isSearch = tab_search->isOn();
    recommendUI->SetActive(!isSearch);
    searchUI->SetActive(isSearch);
    if (isSearch) searchUI->Reset();
}

void Today1PickPlayerSelectUI::OnChangeTab(bool isOn) {
    if (!isOn) return;
    AppSound::PlayUISound(UIEffectSound::Select);
    ShowTab();
}

void Today1PickPlayerSelectUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    Close();
}
