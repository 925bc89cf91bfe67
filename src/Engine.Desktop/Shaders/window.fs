#version 330
in vec2 uv;
out vec4 result;
uniform sampler2D scene;
uniform sampler2D previousPage;
uniform float previousPageOpacity;
void main() { result = vec4(mix(texture(scene, uv).rgb, texture(previousPage, uv).rgb, previousPageOpacity), 1.0); }
