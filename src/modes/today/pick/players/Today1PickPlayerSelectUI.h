#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Today1PickPlayerSearchUI;
class Today1PickRecommndUI;
class Toggle;

// Whom the user believes in today: one of the best of late, or whoever he looks for. The box waits for the service to
// take his pick.
class Today1PickPlayerSelectUI : public UIBase {
public:
    static void Open(Action<int> onChoice);  // with the person
    static void Close();
    void Init() override;
    void OnBackKey() override { OnClickClose(); }

private:
    void OnChangeTab(bool isOn);
    void ShowTab();
    void OnClickClose();

    Ref<Today1PickRecommndUI> recommendUI;
    Ref<Today1PickPlayerSearchUI> searchUI;
    Ref<Toggle> tab_recommand, tab_search;

    FIELDS(UIBase, recommendUI, searchUI, tab_recommand, tab_search)
    METHODS(OnChangeTab, OnClickClose)
};
