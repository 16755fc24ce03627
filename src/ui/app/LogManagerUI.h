#pragma once
#include <optional>

#include "foundation/diagnostics/LogManager.h"
#include "ui/UIBase.h"

class Graphic;
class InputField;
class ScrollRect;
class UILabel;

// Shows the log within the game, to search and filter. It follows the newest line while the player is at the bottom.
class LogManagerUI : public UIBase {
public:
    static void Open();
    static void Close();
    static bool isOpen() { return ui && ui->isActive(); }

    void OnClose() { SetActive(false); }
    void OnNormal() { Flip(isNormal, image_Normal); }
    void OnWarning() { Flip(isWarning, image_Warning); }
    void OnError() { Flip(isError, image_Error); }
    void OnSearch();
    void RefreshScrollPosition();

protected:
    void OnShown() override;
    void OnFrame() override;

private:
    void Refresh();
    std::string LogText() const;
    bool isWanted(const GLog& entry, std::string_view text) const;
    void Flip(bool& filter, const Ref<Graphic>& face);
    void WatchReader();
    float FromBottom() const;

    static inline Ref<LogManagerUI> ui;
    Ref<ScrollRect> scrollRect;
    Ref<UILabel> label_Log;
    Ref<Graphic> image_Normal, image_Warning, image_Error;
    Ref<InputField> searchInputField;
    bool isNormal = true, isWarning = true, isError = true;
    std::string searchText;
    std::optional<int> shownRevision;  // none once the filters have changed
    bool isLock = false;               // the player looks at something further up

    FIELDS(UIBase, scrollRect, label_Log, image_Normal, image_Warning, image_Error, searchInputField)
    METHODS(OnClose, OnNormal, OnWarning, OnError, OnSearch, RefreshScrollPosition)
};
