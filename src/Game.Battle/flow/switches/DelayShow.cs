namespace Game.Battle;

/// <summary>Shows groups of things one after the other.</summary>
public sealed class DelayShow : Component
{
    public sealed class ShowObjs
    {
        public SceneObject[] showObjs = [];
        /// <summary>Seconds after the start.</summary>
        public float delayTime;
    }

    public ShowObjs[] showObjs = [];

    private float lastTime;
    private int curIndex;

    protected override void OnEnabled()
    {
        lastTime = Time.Now;
        curIndex = 0;
        foreach (var part in showObjs.SelectMany(static group => group.showObjs)) part.Hide();
    }

    protected override void Update()
    {
        if (curIndex >= showObjs.Length || Time.Now - lastTime <= showObjs[curIndex].delayTime) return;
        var dueGroup = showObjs[curIndex];
        curIndex++;
        foreach (var part in dueGroup.showObjs) part.Show();
    }
}
