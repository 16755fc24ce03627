#include "ui/app/ClosingBox.h"

#include <memory>

#include "foundation/AppString.h"
#include "runtime/object/Stage.h"
#include "texts/Saves.h"
#include "ui/MainUI.h"
#include "ui/app/AppScene.h"
#include "ui/boxes/MessageBoxUI.h"

namespace ClosingBox {
namespace {
std::weak_ptr<bool> asked;  // lasts as long as the question

// The main button, which Enter presses too, is the one that stays.
void Open(const std::string& text, Action<> onClose, int closing = Texts::closeGame) {
    if (!asked.expired()) return;
    const auto question = std::make_shared<bool>();
    asked = question;
    MessageBoxUI::Open({.msgType = MsgType::OkAction,
                        .msg = text,
                        .onMessage =
                            [question, onClose](MsgID answer) {
                                if (answer == MsgID::Action) onClose();
                            },
                        .title = AppString::GetString(Texts::closeGame),
                        .ok = AppString::GetString(Texts::stay),
                        .action = AppString::GetString(closing)});
}

std::string WithGuests(const std::string& cost) {
    return hasGuests() ? AppString::GetString(Texts::guestsAreCutOff) + " " + cost : cost;
}
}  // namespace

bool MayClose() {
    if (AppScene::scene() && !AppScene::scene()->MayClose()) return false;
    const bool canAsk = MainUI::GetUI<MessageBoxUI>(UI::MessageBox) && !MainUI::IsActiveUI(UI::SystemMessageBox);
    if (!canAsk || !hasGuests()) return true;
    Open(AppString::GetString(Texts::askToCutGuestsOff), Stage::Quit);
    return false;
}

bool isOpen() { return !asked.expired(); }

void Ask(const std::string& cost, Action<> onClose) { Open(WithGuests(cost), std::move(onClose)); }

void AskToComeBack() { Open(WithGuests(AppString::GetString(Texts::matchCanBeTakenUp)), Stage::Quit, Texts::beBack); }
}  // namespace ClosingBox
