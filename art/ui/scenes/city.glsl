// miniature city at dusk: block rows in haze, lit windows, a low sun
float hb(vec2 c){float r=h1(c);float z=c.y;float m=h1(floor(c/4.)+9.);float h=.35+pow(r,2.2)*2.6*(.35+m*1.2);
 h*=mix(.55,1.5,smoothstep(-4.,-26.,z));if(z>-ROAD&&z<ROAD)h=0.;if(z>=ROAD)h=.2+r*.5;if(mod(c.x,7.)<1.)h*=.0;return h*TALL;}
float city(vec3 p,out vec2 id){vec2 g=floor(p.xz);float d=p.y;id=g;
 for(int i=-1;i<=1;i++)for(int j=-1;j<=1;j++){vec2 c=g+vec2(i,j);float h=hb(c);if(h<.01)continue;vec2 o=c+.5;float w=.30+.10*h1(c+3.);
  float b=box(p-vec3(o.x,h*.5,o.y),vec3(w,h*.5,w*(.8+.3*h1(c+5.))));if(h1(c+8.)>.5)b=min(b,box(p-vec3(o.x,h*1.08,o.y),vec3(w*.55,h*.08,w*.5)));
  if(h>2.3)b=min(b,box(p-vec3(o.x,h*1.25,o.y),vec3(.015,h*.2,.015)));if(b<d){d=b;id=c;}}
 return d;}
vec3 sky(vec3 rd){float y=rd.y;vec3 s=normalize(vec3(SUNX,.09,-1.));float sd=max(dot(rd,s),0.);
 vec3 c=mix(vec3(1.,.62,.42),vec3(.50,.42,.80),smoothstep(-.02,.20,y));c=mix(c,vec3(.13,.20,.52),smoothstep(.12,.5,y));c=mix(c,vec3(.05,.08,.26),smoothstep(.4,.9,y));
 float cl=fbm(vec3(rd.x/(abs(y)+.18)*1.1,rd.z*.3,2.+y*9.))-.42+.1*sd;cl=smoothstep(.02,.22,cl)*smoothstep(.02,.12,y)*smoothstep(.75,.25,y);
 c=mix(c,mix(vec3(.52,.42,.72),vec3(1.,.74,.52),smoothstep(.3,.98,sd)),cl*.65);
 c+=vec3(1.,.50,.25)*pow(sd,14.)*.22+vec3(1.,.7,.4)*pow(sd,200.)*.35+vec3(1.,.95,.8)*smoothstep(.99925,.9995,sd)*.9;
 vec2 st=floor(rd.xy/abs(rd.z)*260.);c+=step(.9985,h1(st))*smoothstep(.4,.8,y)*.5;
 return c;}
vec3 px(vec2 f){vec2 u=(f-R*.5)/R.y;vec3 ro=vec3(CX,CY,CZ);vec3 ta=ro+vec3(0,PIT,-1);vec3 w=normalize(ta-ro),x=normalize(cross(w,vec3(0,1,0))),y=cross(x,w);
 vec3 rd=normalize(w*FOC+x*u.x+y*u.y);vec3 s=normalize(vec3(SUNX,.09,-1.));
 vec3 bg=sky(rd);if(rd.y>.42)return bg;float t=.5;vec2 id;float d=1.;
 for(int i=0;i<260;i++){vec3 p=ro+rd*t;if(p.y>7.&&rd.y>0.){t=99.;break;}d=city(p,id);if(d<.0015*t)break;t+=min(d*.9+.0005,.75);if(t>75.)break;}
 if(t>75.)return mix(bg,vec3(.86,.56,.60),.35*smoothstep(.1,-.02,rd.y));
 vec3 p=ro+rd*t;vec2 e=vec2(.004,0),q;vec3 n=normalize(vec3(city(p+e.xyy,q)-city(p-e.xyy,q),city(p+e.yxy,q)-city(p-e.yxy,q),city(p+e.yyx,q)-city(p-e.yyx,q)));
 if(p.y<.06)n=vec3(0,1,0);float r=h1(id+1.);vec3 c=mix(vec3(.24,.27,.50),vec3(.40,.36,.56),r);vec3 l=normalize(vec3(-.6,.55,.4));
 c*=mix(vec3(.36,.40,.72),vec3(1.15,1.,.95),smoothstep(-.02,.05,dot(n,l)));
 if(p.y<.06){c=vec3(.20,.20,.36);float la=step(.47,abs(fract(p.x*.5)-.5))*0.;vec2 rr=abs(fract(p.xz)-.5);c+=vec3(1.,.62,.28)*smoothstep(.06,.0,abs(rr.y-.5))*.35*step(abs(p.z),30.);
   if(abs(p.z)<ROAD){n=vec3(0,1,0);c=mix(vec3(.20,.21,.40),vec3(.27,.27,.46),fbm(p*vec3(1.,1.,3.)));c+=vec3(1.,.80,.5)*(smoothstep(.05,.03,abs(abs(p.z)-ROAD*.92))*.45+smoothstep(.05,.03,abs(p.z))*step(.45,fract(p.x*.8))*.35);}}
 else if(abs(n.y)<.5){vec2 g=vec2(abs(n.x)>.5?p.z:p.x,p.y)*vec2(11.,10.);vec2 k=floor(g),ff=abs(fract(g)-.5);float on=step(.62,h1(k+id*7.));float wd=smoothstep(.36,.26,ff.x)*smoothstep(.32,.24,ff.y);
   float fade=smoothstep(40.,8.,t);c=mix(c,c*.6,wd*.5*fade);c+=wd*on*mix(vec3(1.,.72,.34),vec3(.5,.85,1.),step(.86,h1(k)))*.95*mix(.35,1.,fade);}
 else c*=1.1;
 c*=mix(.55,1.,smoothstep(0.,.7,p.y));
 c+=pow(1.-max(dot(n,-rd),0.),4.)*vec3(1.,.6,.4)*.15;
 float sd=max(dot(rd,s),0.);vec3 fog=mix(vec3(.36,.38,.76),vec3(1.,.62,.46),smoothstep(.72,1.,sd));
 float fo=1.-exp(-pow(t/FOG,1.25));fo=max(fo,(1.-exp(-t*.05))*smoothstep(1.2,0.,p.y)*.5);return mix(c,fog,clamp(fo,0.,.97));}
void main(){vec3 s=vec3(0);for(int i=0;i<AA;i++)for(int j=0;j<AA;j++)s+=px(gl_FragCoord.xy+(vec2(i,j)+.5)/float(AA)-.5);s/=float(AA*AA);O=vec4(pow(s,vec3(.95)),1);}
