using Bench;

// Measures the engine's logic on one core, without drawing, and checks it against the limits: dotnet run -c Release --project bench/Engine
Measure.Report("stepping 2,000 objects, in plain loops", Stepping.RatioToPlainLoops(), 3);
Measure.Report("hiding and showing a fighter of 60 objects, ms", Pooling.MeasureHideAndShow(), 0.05);
Measure.Report("bytes allocated in a steady frame", Battle.BytesPerFrame(), 0);
Measure.Report("a frame of 30 heroes in motion, ms", Battle.MeasureFrame(), 1);
Measure.Report("a frame of 300 boxes and 30 walkers with 33 physics steps, ms", Crowd.MeasureFrame(), 1);
Measure.Report("a frame of 1,000 boxes with bullets that come and go, ms", Crowd.MeasureBullets(), 0.2);
Measure.Report("a screen of 300 objects made from its template, ms", Screens.MeasureCreation(), 2);
Measure.Report("a frame of that screen, drawn texts and pictures included, ms", Screens.MeasureFrame(), 1);
Measure.Report("bytes allocated in a steady frame of it", Screens.BytesPerFrame(), 0);
Measure.Report("the shapes of 120 effects for one picture, ms", Effects.MeasureQuads(), 0.7);
Directory.Delete(Battle.ContentFolder, true);
return Measure.ExceededLimits;
