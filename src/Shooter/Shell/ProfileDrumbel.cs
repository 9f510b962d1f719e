namespace Varnok;

/// <summary>The player of the bazaar has the common records alone: what he buys are preferences.</summary>
public class ProfileDrumbel : ProfileBase;
