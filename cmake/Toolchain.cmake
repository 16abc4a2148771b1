# Compiler settings for the whole tree.
option(TROVENNA_SANITIZE "Build with the address and undefined-behaviour sanitizers" OFF)

# A plain build is for working on the game: quick to make, with its assertions on.
set(CMAKE_CXX_FLAGS_DEBUG "-O0 -g1")

add_compile_options(-Wall -Wextra -Wno-missing-field-initializers -Werror=switch)
add_compile_definitions(QT_NO_CAST_FROM_BYTEARRAY QT_NO_FOREACH QT_NO_KEYWORDS)

if(TROVENNA_SANITIZE)
    add_compile_options(-fsanitize=address,undefined -fno-sanitize-recover=undefined -fno-omit-frame-pointer)
    add_link_options(-fsanitize=address,undefined)
    add_link_options(-no-pie)  # or each test begins by relocating the sanitizers' millions of records
endif()

find_program(MOLD mold)
if(MOLD)
    add_link_options(-fuse-ld=mold)
endif()

# The same for libraries and programs, so that they can share their precompiled headers.
add_compile_options(-fPIC)

# A room is compiled without waiting for the libraries below it.
set(CMAKE_AUTOGEN_ORIGIN_DEPENDS OFF)
set(CMAKE_OPTIMIZE_DEPENDENCIES ON)

# Libraries only name their object files instead of copying them.
set(CMAKE_CXX_ARCHIVE_CREATE "<CMAKE_AR> qcT <TARGET> <LINK_FLAGS> <OBJECTS>")
set(CMAKE_CXX_ARCHIVE_APPEND "<CMAKE_AR> qT <TARGET> <LINK_FLAGS> <OBJECTS>")
