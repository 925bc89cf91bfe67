vec4 px(vec2 f){vec2 u=(f-R*.5)/R.y*2.2;float r=length(u);vec3 l=normalize(vec3(-.6,.65,.55));
 float ring=0.;
 if(r>1.){float g=pow(max(1.-(r-1.)/.1,0.),2.)*clamp(dot(u/r,l.xy)+.35,0.,1.);return vec4(ATM,g*.75);}
 vec3 n=vec3(u,sqrt(1.-r*r));vec3 q=n;q.xz=rot(SEED)*q.xz;q.xy=rot(.4)*q.xy;
 float h=fbm(q*2.3+SEED);h=h+.35*(fbm(q*6.+SEED*2.)-.45);vec3 c=mix(CA,CB,smoothstep(.40,.52,h));c=mix(c,CC,smoothstep(.58,.66,h));
 float cl=smoothstep(.5,.62,fbm(q*vec3(2.,5.,2.)+SEED*3.));c=mix(c,vec3(.95,.95,1.),cl*.55);
 float d=dot(n,l);float k=smoothstep(-.05,.10,d);vec3 o=c*mix(vec3(.10,.12,.30),vec3(1.1,1.05,1.),k*(.55+.45*max(d,0.)));
 float city=step(.80,h3(floor(q*42.)))*smoothstep(.5,.46,abs(h-.50)*4.)*(1.-k);o+=vec3(1.,.7,.3)*city*.9;
 o+=ATM*pow(1.-n.z,3.)*(k*.9+.12);return vec4(o,smoothstep(1.,.985,r)*.0+1.);}
void main(){vec4 s=vec4(0);for(int i=0;i<3;i++)for(int j=0;j<3;j++){vec4 c=px(gl_FragCoord.xy+(vec2(i,j)+.5)/3.-.5);s+=vec4(c.rgb*c.a,c.a);}s/=9.;O=vec4(s.rgb/max(s.a,1e-4),s.a);}
