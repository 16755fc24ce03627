#include "lobby/dashboard/DashBoardMenuItemUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/style/ColorSetter.h"

COMPONENT(DashBoardMenuItemUI)

void DashBoardMenuItemUI::Init() {
    for (size_t i = 0; i < bookMarks.size(); ++i) {
        bookMarks[i]->order = int(i);
        bookMarks[i]->onClickBookMark = Bind(this, &DashBoardMenuItemUI::OnClickBookMark);
    }
}

void DashBoardMenuItemUI::Apply() {
    for (auto& bookMark : bookMarks) bookMark->Apply();
}

void DashBoardMenuItemUI::OnClickContent() {
    AppSound::PlayUISound(UIEffectSound::SideTab);
    onClick(order);
}

void DashBoardMenuItemUI::Unfold(bool isUnfolded) {
    UIUtil::SetActive(secondMenuRoot, isUnfolded);
    UIUtil::SetText(label_ExtendState, isUnfolded ? "-" : "+");
    colorSetter->SetColor(isUnfolded ? ColorSetter::State::Custom1 : ColorSetter::State::Custom0);
}

void DashBoardMenuItemUI::Highlight(int page) {
    for (auto& bookMark : bookMarks) bookMark->SetSelected(bookMark->order == page);
}
