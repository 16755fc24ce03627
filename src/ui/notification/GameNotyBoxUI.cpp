#include "ui/notification/GameNotyBoxUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/frames/PopupFrameUI.h"
#include "ui/notification/GameNotyBoxItemUI.h"

COMPONENT(GameNotyBoxUI)

Ref<GameNotyBoxUI> GameNotyBoxUI::Open() { return OpenAlone<GameNotyBoxUI>(UIResc(1043)); }

bool GameNotyBoxUI::IsActive() { return MainUI::IsActiveUI(UI::GameNotiMessageUI); }

void GameNotyBoxUI::Close() {
    if (auto ui = MainUI::GetUI<GameNotyBoxUI>(UI::GameNotiMessageUI)) ui->CloseUI();
}

void GameNotyBoxUI::Init() {
    NotificationListUI::Init();
    if (frameUI) frameUI->Init();
}

void GameNotyBoxUI::AddItem(int position, const Notification::Data& gameNoti) {
    if (auto item = NewItem<GameNotyBoxItemUI>()) item->Apply(gameNoti, position);
}

void GameNotyBoxUI::CloseUI() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
}
