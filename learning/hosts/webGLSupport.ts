/** Activities, in lower case, that the other app plays only on a device with good WebGL. */
export const webglCodeArr: readonly string[] = [
  'affixaction',
  'animatedeverydaywords',
  'blaster',
  'carnivalgames',
  'chant',
  'everydaywordsinscenes',
  'evidenceneeded',
  'figurativelyspeaking2',
  'findtheword',
  'fireball',
  'galacticgoal',
  'introductiontopointsandreasons',
  'lightitup',
  'listernandreadra',
  'megareaders',
  'monsterblend',
  'makingmusic',
  'multidecoder',
  'mywordbookwithanimation',
  'namethatword',
  'notethis',
  'notethisrecord',
  'singandchant',
  'sortisout',
  'spaceabcsong',
  'storymap',
  'syllabledrop',
  'syllablesplit',
  'timeseekersphase2',
  'timeseekers',
  'tunein',
  'typesofevidence',
  'voweldrop',
  'whatisthestory',
  'wordalert',
  'wordsurvivor',
  'wordwarehouse',
  'yourturntotalk',
  'exploreeverydaywords',
  'sillyanimals',
];

/** What a device may offer beyond plain WebGL. */
const extensions = [
  'ANGLE_instanced_arrays',
  'EXT_blend_minmax',
  'EXT_color_buffer_half_float',
  'EXT_disjoint_timer_query',
  'EXT_frag_depth',
  'EXT_sRGB',
  'EXT_shader_texture_lod',
  'EXT_texture_filter_anisotropic',
  'OES_element_index_uint',
  'OES_standard_derivatives',
  'OES_texture_float',
  'OES_texture_float_linear',
  'OES_texture_half_float',
  'OES_texture_half_float_linear',
  'OES_vertex_array_object',
  'WEBGL_color_buffer_float',
  'WEBGL_compressed_texture_s3tc',
  'WEBGL_compressed_texture_s3tc_srgb',
  'WEBGL_debug_renderer_info',
  'WEBGL_debug_shaders',
  'WEBGL_depth_texture',
  'WEBGL_draw_buffers',
  'WEBGL_lose_context',
  'WEBKIT_EXT_texture_filter_anisotropic',
  'WEBKIT_WEBGL_compressed_texture_s3tc',
  'WEBKIT_WEBGL_depth_texture',
  'WEBKIT_WEBGL_lose_context',
];

/** Devices on which activities were seen to fail, by all the extensions that they lack. */
const failing = [
  'EXT_disjoint_timer_query EXT_frag_depth EXT_shader_texture_lod WEBGL_compressed_texture_s3tc WEBGL_compressed_texture_s3tc_srgb WEBGL_draw_buffers WEBKIT_WEBGL_compressed_texture_s3tc',
  'EXT_color_buffer_half_float EXT_frag_depth EXT_shader_texture_lod WEBGL_color_buffer_float WEBGL_compressed_texture_s3tc WEBGL_compressed_texture_s3tc_srgb WEBGL_depth_texture WEBGL_draw_buffers WEBKIT_WEBGL_compressed_texture_s3tc WEBKIT_WEBGL_depth_texture',
  'EXT_color_buffer_half_float EXT_frag_depth EXT_shader_texture_lod WEBGL_color_buffer_float WEBGL_compressed_texture_s3tc WEBGL_compressed_texture_s3tc_srgb WEBGL_draw_buffers WEBKIT_WEBGL_compressed_texture_s3tc',
];

/**
 * Compares the device with the known failures by what it lacks, not by what it has. The answer is
 * false without a WebGL context, or when the lacking extensions equal an entry of `failing` in
 * full; a device that lacks one extension more or fewer than an entry is not caught by that entry.
 */
export function checkWebGLSupported(): boolean {
  // Without a context, or with one that is lost, this gives undefined or null, and the last line
  // turns both into false.
  const offered = document.createElement('canvas').getContext('webgl')?.getSupportedExtensions();
  // `filter` keeps the order of `extensions`, and the entries of `failing` are written in that
  // order. Sorting one of them anew without the other would stop the strings from matching.
  const missing = extensions.filter((name) => !offered?.includes(name));
  // Lacking nothing gives '', which is no entry: true. Lacking `EXT_disjoint_timer_query` alone
  // gives that one name, which is no entry either: true. With the six others of the first entry
  // lacking too, the strings are equal: false.
  return Boolean(offered) && !failing.includes(missing.join(' '));
}
