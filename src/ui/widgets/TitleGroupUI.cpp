/*
 * Keeps the info it is given and shows its title as text.
 */
#include "ui/widgets/TitleGroupUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(TitleGroupUI)

void TitleGroupUI::Apply(const SetInfo& newInfo) {
    setInfo = newInfo;
    UIUtil::SetText(text_Title, setInfo.title);
}
