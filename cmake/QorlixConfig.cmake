# Gives Qorlix::qorlix, the shared library, and Qorlix::catalogue, which a program links in its place.
include(CMakeFindDependencyMacro)
find_dependency(Threads)
include(${CMAKE_CURRENT_LIST_DIR}/QorlixTargets.cmake)
