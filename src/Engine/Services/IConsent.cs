namespace Engine;

/// <summary>Asks the player what may be done with what the game learns of him.</summary>
public interface IConsent
{
    event Action? Opened;

    event Action? Closed;

    event Action? AdConsentUpdated;

    event Action? AnalyticsConsentUpdated;

    /// <summary>Whether the player has to be asked at all.</summary>
    ConsentStatus Status { get; }

    bool IsAdConsentGranted { get; }

    bool IsAnalyticsConsentGranted { get; }

    /// <summary>Whether the dialog is on the screen.</summary>
    bool IsActive { get; }

    /// <summary>The dialog's object while it is on the screen.</summary>
    SceneObject? Dialog { get; }

    /// <summary>Addresses that a dialog can lead to.</summary>
    IReadOnlyList<string> PrivacyLinks { get; set; }

    /// <summary>Opens the dialog when the question applies and has never been answered.</summary>
    void Initialize(ConsentStatus status);

    void Show();
}

public enum ConsentStatus
{
    NotSet,
    Applies,
    DoesNotApply,
    Unknown,
}
