#include "ui/notification/GameNotiMessageUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/frames/RightSlideFrameUI.h"
#include "ui/notification/GameNotiMessageItemUI.h"

COMPONENT(GameNotiMessageUI)

void GameNotiMessageUI::Open() {
    auto ui = OpenAlone<GameNotiMessageUI>(UIResc(1005));
    if (ui && ui->frameUI) ui->frameUI->Open();
}

bool GameNotiMessageUI::IsActive() { return MainUI::IsActiveUI(UI::GameNotiMessageUI); }

void GameNotiMessageUI::Close() {
    if (auto ui = MainUI::GetUI<GameNotiMessageUI>(UI::GameNotiMessageUI)) ui->CloseUI();
}

void GameNotiMessageUI::Init() {
    NotificationListUI::Init();
    if (!frameUI) return;
    frameUI->Init();
    frameUI->onClose.Add(Bind(this, &GameNotiMessageUI::CloseUI));
    frameUI->onCloseComplete.Add(Bind(this, [this] { SetActive(false); }));
}

void GameNotiMessageUI::AddItem(int, const Notification::Data& gameNoti) {
    if (auto item = NewItem<GameNotiMessageItemUI>()) item->Apply(gameNoti);
}

void GameNotiMessageUI::CloseUI() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    if (frameUI) frameUI->Close();
}
