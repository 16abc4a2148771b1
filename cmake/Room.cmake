# A room is one folder of src/ built as the static library "trovenna_<name>". Every source file below the
# folder belongs to it, except what a nested room takes. Its .qml files form the module "Trovenna.<name>",
# so that a window's looks are found at "qrc:/Trovenna/<name>/<file>.qml".
include_guard()
include(GoogleTest)

add_custom_target(tests COMMENT "All tests are built")

# Headers that nearly every file includes are read once for the whole game, and once more for all tests.
function(add_common_headers target)
    add_library(${target} OBJECT ${CMAKE_SOURCE_DIR}/cmake/Empty.cpp)
    target_link_libraries(${target} PRIVATE Qt6::Gui)
    target_precompile_headers(${target} PRIVATE <QColor> <QDateTime> <QEasingCurve> <QHash> <QImage> <QMap> <QObject>
                              <QQuaternion> <QSet> <QString> <QStringList> <QUrl> <QVariant> <algorithm> <coroutine>
                              <deque> <functional> <list> <memory> <optional> <unordered_map> <vector> ${ARGN})
endfunction()
add_common_headers(game_headers)
add_common_headers(test_headers <gmock/gmock.h>)
target_link_libraries(test_headers PRIVATE GTest::gmock)

# Optimising the tests themselves would take minutes and save seconds.
set(unoptimised $<$<CONFIG:Release>:-O0>)
target_compile_options(test_headers PRIVATE ${unoptimised})

function(use_common_headers target headers)
    if(headers STREQUAL test_headers)
        target_compile_options(${target} PRIVATE ${unoptimised})
    endif()
    target_link_libraries(${target} PRIVATE Qt6::Gui)
    target_precompile_headers(${target} REUSE_FROM ${headers})
endfunction()

# Builds that nobody works in compile the files of a folder together, several times as fast. So they must not give one
# name to two things of their own.
function(compile_together target)
    if(CMAKE_BUILD_TYPE STREQUAL Debug AND NOT TROVENNA_SANITIZE)
        return()
    endif()
    set_target_properties(${target} PROPERTIES UNITY_BUILD ON UNITY_BUILD_BATCH_SIZE 6)
    target_compile_options(${target} PRIVATE -Wno-subobject-linkage)  # takes an included source file for a header
endfunction()

# A room is compiled as one unit for each of its folders, and one for all its compiled looks.
function(compile_by_folder target)
    compile_together(${target})
    set_target_properties(${target} PROPERTIES UNITY_BUILD_MODE GROUP)
    foreach(file ${ARGN})
        get_filename_component(folder ./${file} DIRECTORY)
        string(MAKE_C_IDENTIFIER ${folder} unit)
        set_source_files_properties(${file} PROPERTIES UNITY_GROUP ${unit})
    endforeach()
    get_target_property(looks ${target} SOURCES)
    list(FILTER looks INCLUDE REGEX "_qml\\.cpp$")
    set_source_files_properties(${looks} PROPERTIES UNITY_GROUP looks)
endfunction()

# The .qml files below the current folder, as the module "Trovenna.<name>". Only players' builds compile them ahead.
function(add_looks target name)
    foreach(file ${ARGN})
        file(STRINGS ${CMAKE_CURRENT_SOURCE_DIR}/${file} pragma LIMIT_COUNT 1 REGEX "^pragma Singleton")
        if(pragma)
            set_source_files_properties(${file} PROPERTIES QT_QML_SINGLETON_TYPE TRUE)
        endif()
    endforeach()
    if(CMAKE_BUILD_TYPE STREQUAL Debug)
        set(compiling NO_CACHEGEN)
    endif()
    set_target_properties(${target} PROPERTIES QT_QMLCACHEGEN_ARGUMENTS --only-bytecode)
    qt_add_qml_module(${target} URI Trovenna.${name} VERSION 1.0 NO_PLUGIN NO_LINT NO_GENERATE_QMLTYPES ${compiling}
                      RESOURCE_PREFIX / QML_FILES ${ARGN})
endfunction()

function(add_room name)
    cmake_parse_arguments(ROOM "" "" "USES;WITHOUT" ${ARGN})
    foreach(used ${ROOM_USES})
        if(NOT TARGET ${used})
            message(FATAL_ERROR "The room ${name} can't use ${used}, which doesn't stand below it in src/CMakeLists.txt.")
        endif()
    endforeach()

    set(here ${CMAKE_CURRENT_SOURCE_DIR})
    file(GLOB_RECURSE sources CONFIGURE_DEPENDS RELATIVE ${here} ${here}/*.cpp ${here}/*.h)
    file(GLOB_RECURSE looks CONFIGURE_DEPENDS RELATIVE ${here} ${here}/*.qml)
    foreach(nested ${ROOM_WITHOUT})
        list(FILTER sources EXCLUDE REGEX "^${nested}(/|$)")
        list(FILTER looks EXCLUDE REGEX "^${nested}/")
    endforeach()

    add_library(trovenna_${name} STATIC ${sources} ${CMAKE_SOURCE_DIR}/cmake/Empty.cpp)
    set_target_properties(trovenna_${name} PROPERTIES AUTOMOC ON)
    if(NOT sources STREQUAL "${known_sources_of_${name}}")
        set(known_sources_of_${name} "${sources}" CACHE INTERNAL "")
        file(REMOVE ${CMAKE_CURRENT_BINARY_DIR}/trovenna_${name}_autogen/timestamp)  # or moc overlooks a new header
    endif()
    target_include_directories(trovenna_${name} PUBLIC ${CMAKE_SOURCE_DIR}/src)
    target_link_libraries(trovenna_${name} PUBLIC ${ROOM_USES})
    use_common_headers(trovenna_${name} game_headers)
    if(looks)
        add_looks(trovenna_${name} ${name} ${looks})
    endif()
    compile_by_folder(trovenna_${name} ${sources})
endfunction()

# The tests of a room: every source file of the current folder, run by CTest without a display. LIVE ones talk to real
# sockets, files and threads, and get a real event loop.
function(add_room_tests name)
    cmake_parse_arguments(ROOM "LIVE" "" "USES" ${ARGN})
    file(GLOB sources CONFIGURE_DEPENDS ${CMAKE_CURRENT_SOURCE_DIR}/*.cpp ${CMAKE_CURRENT_SOURCE_DIR}/*.h)
    set(main GTest::gtest_main)
    if(ROOM_LIVE)
        list(APPEND sources ${CMAKE_SOURCE_DIR}/tests/support/live/main.cpp)
        set(main GTest::gtest)
    endif()
    add_executable(test_${name} ${sources})
    target_include_directories(test_${name} PRIVATE ${CMAKE_SOURCE_DIR}/src ${CMAKE_SOURCE_DIR}/tests)
    target_link_libraries(test_${name} PRIVATE ${ROOM_USES} ${main} GTest::gmock)
    use_common_headers(test_${name} test_headers)
    compile_together(test_${name})
    add_dependencies(tests test_${name})
    gtest_discover_tests(test_${name} DISCOVERY_MODE PRE_TEST DISCOVERY_TIMEOUT 60
                         PROPERTIES ENVIRONMENT "QT_QPA_PLATFORM=offscreen")
endfunction()
