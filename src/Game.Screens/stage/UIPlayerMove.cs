namespace Game.Screens;

/// <summary>An animation that plays once, with timed effects and voice clips, and then returns to idle.</summary>
public abstract class UIPlayerMove : UIPlayerState
{
    private bool[] isShowEffects = [];
    private bool[] isPlaySound = [];

    protected override void OnEffectsSelected()
    {
        isShowEffects = new bool[tmp?.Length ?? 0];
        isPlaySound = new bool[isShowEffects.Length];
    }

    protected override void UpdateAnimation(UIRole role, StateInfo state)
    {
        if (tmp != null)
        {
            role.CheckSound();
            for (var i = 0; i < tmp.Length; i++) PlayEffects(i, tmp[i], state.NormalisedTime, role.IsCovered);
        }
        // Another animation may have been requested meanwhile.
        if (state.NormalisedTime >= 1 && role.curAnimType == Type) role.SetModelAnim(ModelAnimType.UiIdle, onlyIdle: false);
    }

    private void PlayEffects(int index, ShowTime_Effects moment, float time, bool isMuted)
    {
        if (time >= moment.showTime && !isShowEffects[index])
        {
            isShowEffects[index] = true;
            foreach (var effect in moment.effects) effect.Replay();
        }
        if (time < moment.playSoundTime || isPlaySound[index]) return;
        isPlaySound[index] = true;
        if (isMuted || !SoundManager.self.Exists()) return;
        foreach (var sound in moment.sounds) SoundManager.self.SetPlaySpeakAcOneShot(sound);
    }
}
