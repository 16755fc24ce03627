#pragma once
#include <string>
#include <string_view>

// A file read where it lies. Whoever replaces such a file must rename a new one onto it, never write into it.
class MappedFile {
public:
    explicit MappedFile(const std::string& path);  // throws an Error that names the file
    MappedFile(const MappedFile&) = delete;
    MappedFile& operator=(const MappedFile&) = delete;
    ~MappedFile();

    std::string_view bytes() const { return bytes_; }

private:
    std::string_view bytes_;
};
