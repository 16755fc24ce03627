#include "tools/pack/Cache.h"

#include "tools/pack/Files.h"

namespace fs = std::filesystem;

namespace {
// Raise it when the packer draws or arranges pictures differently.
constexpr const char* version = "1 ";
}  // namespace

fs::path Cache::FileOf(const std::string& input) const { return folder_ / HashOf(version + input); }

bool Cache::Has(const std::string& input) const { return fs::exists(FileOf(input)); }

fs::path Cache::File(const std::string& input, const std::function<std::string()>& make) const {
    auto file = FileOf(input);
    std::error_code missing;
    fs::last_write_time(file, fs::file_time_type::clock::now(), missing);
    if (missing) WriteFile(file, make());
    return file;
}

Cache::~Cache() {
    std::error_code none;
    auto old = fs::file_time_type::clock::now() - std::chrono::days(14);
    for (auto& entry : fs::directory_iterator(folder_, none))
        if (entry.last_write_time(none) < old) fs::remove(entry.path(), none);
}
