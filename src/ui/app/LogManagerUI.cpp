#include "ui/app/LogManagerUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/InputField.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/ScrollRect.h"
#include "ui/UIUtil.h"
#include "ui/style/ColorRegister.h"
#include "ui/style/UILabel.h"

COMPONENT(LogManagerUI)

namespace {
constexpr float nearBottom = 30;
const UIColor activeColor(0, 255, 0), inActiveColor(189, 191, 208);

int ColorOf(GLogType type) {
    switch (type) {
        case GLogType::Warning: return 32;
        case GLogType::Error:
        case GLogType::Exception: return 21;
        default: return 99;
    }
}
}  // namespace

void LogManagerUI::Open() {
    if (!ui) ui = MakeUI<LogManagerUI>(&Stage::Kept(), UIResc("UI", "Log", "LogManagerUI"), false, false, false);
    if (!ui) return;
    ui->Init();
    ui->SetActive(true);
}

void LogManagerUI::Close() {
    if (ui) ui->OnClose();
}

void LogManagerUI::OnShown() {
    isNormal = isWarning = isError = true;
    for (auto& face : {image_Normal, image_Warning, image_Error}) UIUtil::SetColor(face, activeColor);
    if (searchInputField) searchInputField->SetText("");
    searchText.clear();
    isLock = false;
    shownRevision.reset();
}

void LogManagerUI::Flip(bool& filter, const Ref<Graphic>& face) {
    filter = !filter;
    UIUtil::SetColor(face, filter ? activeColor : inActiveColor);
    shownRevision.reset();
}

void LogManagerUI::OnSearch() {
    searchText = searchInputField->GetText();
    shownRevision.reset();
}

void LogManagerUI::OnFrame() {
    WatchReader();
    Refresh();
}

void LogManagerUI::Refresh() {
    const int revision = LogManager::Inst().revision();
    if (shownRevision != revision) {
        shownRevision = revision;
        UIUtil::SetText(label_Log, LogText());
    }
    if (!isLock && FromBottom() > 0) scrollRect->ScrollToBottom();
}

bool LogManagerUI::isWanted(const GLog& entry, std::string_view text) const {
    switch (entry.logType) {
        case GLogType::Normal:
            if (!isNormal) return false;
            break;
        case GLogType::Warning:
            if (!isWarning) return false;
            break;
        case GLogType::Error:
            if (!isError) return false;
            break;
        default: break;
    }
    return text.find(searchText) != text.npos;
}

std::string LogManagerUI::LogText() const {
    bool hasColors = ColorRegister::colorSize() > 0;  // not before the game's data is there
    std::string all;
    for (const GLog& entry : LogManager::Inst().list()) {
        std::string text = entry.ToString();
        if (!isWanted(entry, text)) continue;
        if (!all.empty()) all += '\n';
        all += hasColors ? Format("<colorid=#{0}>{1}</colorid>", ColorOf(entry.logType), text) : text;
    }
    return all;
}

float LogManagerUI::FromBottom() const {
    if (!scrollRect || !scrollRect->content) return 0;
    float room = scrollRect->content->MeasuredSize().y - scrollRect->object().rect()->MeasuredSize().y;
    return scrollRect->NormalizedPosition().y * std::max(room, 0.0f);
}

// Whoever moves the log reads it, until they come back to its end.
void LogManagerUI::WatchReader() {
    if (!scrollRect) return;
    if (Touches::wasPressed()) isLock = true;
    bool hasMoved = Touches::wasReleased() || Touches::pointer().wheel.y != 0;
    if (hasMoved) isLock = FromBottom() > 0.05f * scrollRect->object().rect()->MeasuredSize().y;
}

void LogManagerUI::RefreshScrollPosition() {
    float distance = FromBottom();
    if (!isLock && distance > 0 && distance <= nearBottom) scrollRect->ScrollToBottom();
}
