#pragma once
#include <string>
#include <string_view>

// A line of text that is being written: its letters, the caret, and what is selected between it and the anchor.
class TextEdit {
public:
    std::string Text() const;
    void SetText(std::string_view text);  // the caret goes to its end
    size_t length() const { return letters.size(); }

    size_t caret() const { return caret_; }
    size_t selectionStart() const { return std::min(caret_, anchor); }
    size_t selectionEnd() const { return std::max(caret_, anchor); }
    bool hasSelection() const { return caret_ != anchor; }
    std::string Selection() const;

    void MoveTo(size_t letter, bool select);
    size_t WordBefore() const;  // where it begins
    size_t WordAfter() const;   // where it ends
    void SelectAll();
    void Insert(std::u32string_view text);  // in place of the selection
    // These remove the selection if there is one, else the letter or word beside the caret. False when there was
    // nothing.
    bool RemoveBefore(bool word = false) { return Remove(word ? WordBefore() : std::max<size_t>(caret_, 1) - 1); }
    bool RemoveAfter(bool word = false) { return Remove(word ? WordAfter() : caret_ + 1); }

private:
    bool Remove(size_t until);
    void RemoveSelection();

    std::u32string letters;
    size_t caret_ = 0, anchor = 0;
};
