# A room is one folder of src/ built as the static library "trovenna_<name>". Every source file below the
# folder belongs to it, except what a nested room takes. Its .qml files form the module "Trovenna.<name>",
# so that a window's looks are found at "qrc:/Trovenna/<name>/<file>.qml".
include_guard()
include(GoogleTest)

add_custom_target(tests COMMENT "All tests are built")

# Headers that nearly every file includes, read once a library instead of once a file.
function(use_common_headers target)
    get_target_property(sources ${target} SOURCES)
    list(FILTER sources INCLUDE REGEX "\\.cpp$")
    list(LENGTH sources count)
    if(count GREATER 4)
        target_precompile_headers(${target} PRIVATE <QHash> <QObject> <QString> <QStringList> <QVariant> <algorithm>
                                  <functional> <memory> <optional> <unordered_map> <vector> ${ARGN})
    endif()
endfunction()

function(add_room name)
    cmake_parse_arguments(ROOM "" "" "USES;WITHOUT" ${ARGN})
    set(here ${CMAKE_CURRENT_SOURCE_DIR})
    file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${here}/*.cpp ${here}/*.h)
    file(GLOB_RECURSE looks CONFIGURE_DEPENDS RELATIVE ${here} ${here}/*.qml)
    foreach(nested ${ROOM_WITHOUT})
        list(FILTER sources EXCLUDE REGEX "^${here}/${nested}/")
        list(FILTER looks EXCLUDE REGEX "^${nested}/")
    endforeach()

    add_library(trovenna_${name} STATIC ${sources})
    set_target_properties(trovenna_${name} PROPERTIES AUTOMOC ON)
    target_include_directories(trovenna_${name} PUBLIC ${CMAKE_SOURCE_DIR}/src)
    target_link_libraries(trovenna_${name} PUBLIC ${ROOM_USES})
    use_common_headers(trovenna_${name})

    if(looks)
        foreach(file ${looks})
            file(STRINGS ${here}/${file} pragma LIMIT_COUNT 1 REGEX "^pragma Singleton")
            if(pragma)
                set_source_files_properties(${file} PROPERTIES QT_QML_SINGLETON_TYPE TRUE)
            endif()
        endforeach()
        qt_add_qml_module(trovenna_${name} URI Trovenna.${name} VERSION 1.0 NO_PLUGIN
                          RESOURCE_PREFIX / QML_FILES ${looks})
    endif()
endfunction()

# The tests of a room: every source file of the current folder, run by CTest without a display. LIVE ones talk to real
# sockets, files and threads, and get a real event loop.
function(add_room_tests name)
    cmake_parse_arguments(ROOM "LIVE" "" "USES" ${ARGN})
    file(GLOB sources CONFIGURE_DEPENDS ${CMAKE_CURRENT_SOURCE_DIR}/*.cpp ${CMAKE_CURRENT_SOURCE_DIR}/*.h)
    set(main GTest::gtest_main)
    if(ROOM_LIVE)
        list(APPEND sources ${CMAKE_SOURCE_DIR}/tests/support/live/main.cpp)
        set(main GTest::gtest Qt6::Gui)
    endif()
    add_executable(test_${name} ${sources})
    target_include_directories(test_${name} PRIVATE ${CMAKE_SOURCE_DIR}/src ${CMAKE_SOURCE_DIR}/tests)
    target_link_libraries(test_${name} PRIVATE ${ROOM_USES} ${main} GTest::gmock)
    use_common_headers(test_${name} <gtest/gtest.h>)
    add_dependencies(tests test_${name})
    gtest_discover_tests(test_${name} DISCOVERY_TIMEOUT 60 PROPERTIES ENVIRONMENT "QT_QPA_PLATFORM=offscreen")
endfunction()
