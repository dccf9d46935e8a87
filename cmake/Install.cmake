# What `cmake --install` lays out: both libraries, their headers, and what find_package and pkg-config look for.
include(GNUInstallDirs)
include(CMakePackageConfigHelpers)
set(headers ${CMAKE_INSTALL_INCLUDEDIR}/qorlix)
set(package ${CMAKE_INSTALL_LIBDIR}/cmake/Qorlix)

install(TARGETS qorlix qorlix-catalogue EXPORT QorlixTargets INCLUDES DESTINATION ${CMAKE_INSTALL_INCLUDEDIR} ${headers})
# Programs have a "Utils/Log.h" of their own: installed, Utils and Json are called QorlixUtils and QorlixJson.
install(DIRECTORY api ktprotocolstack DESTINATION ${headers} FILES_MATCHING PATTERN "*.h")
foreach(folder Utils Json)
  install(DIRECTORY ${folder}/ DESTINATION ${headers}/Qorlix${folder} FILES_MATCHING PATTERN "*.h")
endforeach()
install(CODE "set(headers \"${headers}\")")
install(CODE [[
  cmake_path(ABSOLUTE_PATH headers BASE_DIRECTORY "${CMAKE_INSTALL_PREFIX}")
  file(GLOB_RECURSE files "$ENV{DESTDIR}${headers}/*.h")
  foreach(file IN LISTS files)
    file(READ "${file}" text)
    string(REGEX REPLACE "#include \"(Utils|Json)/" "#include \"Qorlix\\1/" text "${text}")
    file(WRITE "${file}" "${text}")
  endforeach()
]])
file(CONFIGURE OUTPUT installed/Qorlix.h CONTENT "#include \"api/Qorlix.h\"\n")
install(FILES ${PROJECT_BINARY_DIR}/installed/Qorlix.h DESTINATION ${headers})

install(EXPORT QorlixTargets NAMESPACE Qorlix:: DESTINATION ${package})
write_basic_package_version_file(installed/QorlixConfigVersion.cmake COMPATIBILITY SameMajorVersion)
install(FILES cmake/QorlixConfig.cmake ${PROJECT_BINARY_DIR}/installed/QorlixConfigVersion.cmake DESTINATION ${package})

# The files of pkg-config find the headers from their own place, so that any --prefix will do.
cmake_path(RELATIVE_PATH CMAKE_INSTALL_FULL_INCLUDEDIR BASE_DIRECTORY ${CMAKE_INSTALL_FULL_LIBDIR}
           OUTPUT_VARIABLE headers_from_libraries)
foreach(name qorlix qorlix-catalogue)
  configure_file(cmake/${name}.pc.in installed/${name}.pc @ONLY)
  install(FILES ${PROJECT_BINARY_DIR}/installed/${name}.pc DESTINATION ${CMAKE_INSTALL_LIBDIR}/pkgconfig)
endforeach()
