#pragma once
#include <filesystem>
#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "tools/pack/Mistakes.h"

std::string ReadFile(const std::filesystem::path& file);
// Nobody ever sees half a file, and who reads the old one keeps it.
void WriteFile(const std::filesystem::path& file, std::string_view bytes);
std::string Hex(std::string_view bytes);
// 32 hex digits.
std::string HashOf(std::string_view bytes);
// Calls `work` with 0 to count - 1, on several threads.
void InParallel(size_t count, const std::function<void(size_t)>& work);

// All files below several folders, as if they were one. Hidden files and those of the build don't count.
class Sources {
public:
    Sources(const std::vector<std::string>& roots, Mistakes& mistakes);

    // By path from the root ("art/Icons/gear.svg"), the file where it lies.
    const std::map<std::string, std::string>& files() const { return files_; }
    // For ninja: everything that was looked at, folders too, since a new file changes only its folder.
    std::string Dependencies(const std::string& target) const;

private:
    std::map<std::string, std::string> files_;
    std::vector<std::string> folders_;
};
