#pragma once
#include <filesystem>
#include <functional>
#include <string>

// Files made before from the same input. What wasn't used for two weeks goes.
class Cache {
public:
    explicit Cache(std::filesystem::path folder) : folder_(std::move(folder)) {}
    ~Cache();

    bool Has(const std::string& input) const;
    // The file made from `input`, which says everything that `make` depends on.
    std::filesystem::path File(const std::string& input, const std::function<std::string()>& make) const;

private:
    std::filesystem::path FileOf(const std::string& input) const;

    std::filesystem::path folder_;
};
