namespace Game.Screens;

/// <summary>Pairs of capsules that give a hero another skill.</summary>
public sealed partial class CardSlotManager
{
    public List<int> GetFinishedCapsuleLink(int playerId)
        => Profile.GetEquipedCapsule().GetValueOrDefault(playerId) is { } equippedCapsules ? IsFitCapsuleLink(equippedCapsules) : [];

    /// <summary>Returns the links that the capsules complete. Only the first two capsules of a link count.</summary>
    public List<int> IsFitCapsuleLink(List<Capsule> capsules)
        => capsuleLinkInfo.Where(link => link.requireId.Take(2).All(id => capsules.Exists(capsule => capsule.id == id)))
            .Select(link => link.linkId).ToList();

    /// <summary>The links in which a capsule takes part.</summary>
    public List<CapsuleLinkSkill> FitCapsuleLink(Capsule capsule)
        => capsuleLinkInfo.Where(link => link.requireId.Contains(capsule.id)).Select(link => new CapsuleLinkSkill(link.linkId, 1)).ToList();

    public List<int> GetCapsuleLinkRequire(int linkId) => capsuleLinkInfo.Find(link => link.linkId == linkId)?.requireId ?? [];

    public int GetCapsuleLinkeLevel(int linkId) => GetCapsuleLinkRequire(linkId).Sum(Store.GetItemLevel) / 3 + 1;
}
