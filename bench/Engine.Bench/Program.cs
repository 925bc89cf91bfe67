using Bench;

// Measures the engine's logic on one core, without drawing, and tells which bars it holds: dotnet run -c Release --project bench/Engine.Bench
Measure.Report("stepping 2,000 objects, in plain loops", Stepping.TimesPlainLoop(), 3);
Measure.Report("hiding and showing a fighter of 60 objects, ms", Pooling.HideAndShow(), 0.05);
Measure.Report("bytes allocated in a steady frame", Battle.BytesPerFrame(), 0);
Measure.Report("a frame of 30 heroes in motion, ms", Battle.Frame(), 1);
Directory.Delete(Battle.ContentFolder, true);
return Measure.Missed;
