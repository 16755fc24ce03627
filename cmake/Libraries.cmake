# Everything the game stands on comes from Debian; tools/packages names the packages.
find_package(PkgConfig REQUIRED)
find_package(OpenSSL REQUIRED)
find_package(Threads REQUIRED)
find_package(glm REQUIRED)
find_package(nlohmann_json REQUIRED)
pkg_check_modules(LIBS REQUIRED IMPORTED_TARGET sdl2 x11 epoxy freetype2 pugixml sqlite3 libcurl vorbisfile libturbojpeg libpng libzstd zlib)

add_library(libraries INTERFACE)
target_link_libraries(libraries INTERFACE PkgConfig::LIBS OpenSSL::SSL OpenSSL::Crypto Threads::Threads
                      nlohmann_json::nlohmann_json ${CMAKE_DL_LIBS}
                      backtrace)  # comes with the compiler
target_compile_definitions(libraries INTERFACE GLM_FORCE_XYZW_ONLY GLM_FORCE_CTOR_INIT
                           GLM_ENABLE_EXPERIMENTAL REXBALL_VERSION="${PROJECT_VERSION}")
