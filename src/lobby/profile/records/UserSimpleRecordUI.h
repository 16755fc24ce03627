#pragma once
#include "ui/UIBase.h"

class Toggle;
class UserSimpleRecordPageUI;

// The short record in a profile: pages, and a tab for each.
class UserSimpleRecordUI : public UIBase {
public:
    void Init() override;
    void Apply();  // all pages; the first one is shown

private:
    std::vector<Ref<Toggle>> buttonUIs;
    std::vector<Ref<UserSimpleRecordPageUI>> pageUIs;

    FIELDS(UIBase, buttonUIs, pageUIs)
};
