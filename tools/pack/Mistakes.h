#pragma once
#include <mutex>
#include <string>
#include <vector>

// What is wrong in the content: each with its place and what to do about it, in the order of the files.
class Mistakes {
public:
    void Add(const std::string& file, size_t line, const std::string& text);  // line 0: the whole file
    void Add(const std::string& file, const std::string& text) { Add(file, 0, text); }
    bool empty() const { return mistakes_.empty(); }
    std::string Text() const;  // "content/tables/Item.csv:14: …" a line

private:
    struct Mistake {
        std::string file;
        size_t line;
        std::string text;
        auto operator<=>(const Mistake&) const = default;
    };

    std::mutex mutex_;  // pictures are drawn by several threads
    std::vector<Mistake> mistakes_;
};
