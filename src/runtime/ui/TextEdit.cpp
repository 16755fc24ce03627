#include "runtime/ui/TextEdit.h"

#include "runtime/base/Utf.h"

namespace {
std::string ToUtf8(std::u32string_view letters) {
    std::string text;
    for (char32_t letter : letters) Utf::Append(text, letter);
    return text;
}
}  // namespace

std::string TextEdit::Text() const { return ToUtf8(letters); }

void TextEdit::SetText(std::string_view text) {
    letters.clear();
    for (size_t at = 0; at < text.size();) letters += Utf::Next(text, at);
    MoveTo(letters.size(), false);
}

std::string TextEdit::Selection() const {
    return ToUtf8(std::u32string_view(letters).substr(selectionStart(), selectionEnd() - selectionStart()));
}

void TextEdit::MoveTo(size_t letter, bool select) {
    caret_ = std::min(letter, letters.size());
    if (!select) anchor = caret_;
}

void TextEdit::SelectAll() {
    anchor = 0;
    caret_ = letters.size();
}

void TextEdit::RemoveSelection() {
    size_t start = selectionStart();
    letters.erase(start, selectionEnd() - start);
    MoveTo(start, false);
}

void TextEdit::Insert(std::u32string_view text) {
    RemoveSelection();
    letters.insert(caret_, text);
    MoveTo(caret_ + text.size(), false);
}

size_t TextEdit::WordBefore() const {
    size_t at = caret_;
    while (at > 0 && letters[at - 1] == ' ') --at;
    while (at > 0 && letters[at - 1] != ' ') --at;
    return at;
}

size_t TextEdit::WordAfter() const {
    size_t at = caret_;
    while (at < letters.size() && letters[at] == ' ') ++at;
    while (at < letters.size() && letters[at] != ' ') ++at;
    return at;
}

bool TextEdit::Remove(size_t until) {
    if (!hasSelection()) MoveTo(until, true);
    if (!hasSelection()) return false;
    RemoveSelection();
    return true;
}
